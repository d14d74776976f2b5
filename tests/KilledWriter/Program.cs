using KilledWriter;

// Writes until it is killed, and reports each write that is done. It also ends when its input does, together with the test that has started it.
new Thread(() =>
{
    Console.In.ReadToEnd();
    Environment.Exit(0);
})
{ IsBackground = true }.Start();

if (args is ["progress", var playerFolder, var savedCountFile])
    Progress.Write(playerFolder, savedCountFile);
else
    Preferences.Write(args[0]);
