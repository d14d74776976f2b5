namespace Services.Tests;

/// <summary>Why the services have closed a player's connection to the rooms.</summary>
static class CloseCode
{
    public const int Left = 1000;
    public const int ServicesStopped = 1001;
    public const int Silent = 4001;
    public const int ThrownOut = 4002;
}
