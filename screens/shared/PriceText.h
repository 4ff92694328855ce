#pragma once

// For a `price` button that acts on a click: the deed above its price, which is red when the player cannot pay it.
string PriceText(string_view deed, int itemID, double price);
