using Victim;

// Writes until somebody kills it, and says after each write that it is done.
if (args is ["progress", var player, var confirmed])
    Progress.Write(player, confirmed);
else
    Preferences.Write(args[0]);
