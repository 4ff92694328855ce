"""The icons of everything that the player owns, learns and chooses."""
