"""Things that many icons are made of. Each is drawn within 50 units of 0,0 and takes its materials as arguments."""
