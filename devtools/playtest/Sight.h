#pragma once

// What the player sees.
namespace Playtest {

// A name is that of an object, a path of names, or a text in quotes; NAME#2 is the second of several.
Object* FindVisible(string_view name);
string TextsOf(const Object* part = nullptr);  // of the visible labels at and below it, a line each
string PathOf(const Object& object);
string Tree();

}
