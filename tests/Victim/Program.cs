using Victim;

// Writes until somebody kills it, and says after each write that it is done. Its input ends with whoever has started it.
new Thread(() =>
{
    Console.In.ReadToEnd();
    Environment.Exit(0);
})
{ IsBackground = true }.Start();

if (args is ["progress", var player, var confirmed])
    Progress.Write(player, confirmed);
else
    Preferences.Write(args[0]);
