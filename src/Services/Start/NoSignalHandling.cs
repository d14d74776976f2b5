namespace Services;

/// <summary>
/// Leaves Ctrl+C and other signals to the program in which the services run. By default ASP.NET Core would stop the services, and the program would go on
/// without them.
/// </summary>
sealed class NoSignalHandling : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
    public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
}
