"""The pictures before the game begins. Scenes are 2560 wide and stand in the middle: a screen cuts their sides."""
