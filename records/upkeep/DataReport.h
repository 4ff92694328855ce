#pragma once

// What the player owns, as five texts by table: for the operators, when he says that something is lost.
Json DataReport();
