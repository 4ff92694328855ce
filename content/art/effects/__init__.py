"""The pictures of which effects are made."""
