using Microsoft.Extensions.Options;

namespace Services;

/// <summary>Writes lines of the same kind only a few times a minute: strangers could otherwise fill the disk by repeating a request that gets logged.</summary>
sealed class LimitedLog(ILoggerFactory log, TimeProvider time) : ILoggerFactory
{
    const int MaxLinesPerMinute = 5;

    /// <summary>Lines that name an address as {Address}: one stranger leaves room for the others.</summary>
    const int MaxLinesPerAddress = 2;

    readonly RateLimiter rateLimiter = new(time);

    public static void Use(IServiceCollection services, TimeProvider time) => services.AddSingleton<ILoggerFactory>(all => new LimitedLog(
        new LoggerFactory(all.GetServices<ILoggerProvider>(), all.GetRequiredService<IOptionsMonitor<LoggerFilterOptions>>()), time));

    public ILogger CreateLogger(string category) => new Logger(log.CreateLogger(category), category, rateLimiter);

    public void AddProvider(ILoggerProvider provider) => log.AddProvider(provider);

    public void Dispose() => log.Dispose();

    sealed class Logger(ILogger log, string category, RateLimiter rateLimiter) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => log.BeginScope(state);

        public bool IsEnabled(LogLevel level) => log.IsEnabled(level);

        /// <summary>Lines are of the same kind if they share their template and, for faults, the place in the code where the fault began.</summary>
        public void Log<TState>(LogLevel level, EventId id, TState state, Exception? problem, Func<TState, Exception?, string> write)
        {
            if (!IsEnabled(level))
                return;

            var values = state as IReadOnlyList<KeyValuePair<string, object?>> ?? [];
            var template = values.LastOrDefault().Value;
            var address = values.FirstOrDefault(value => value.Key == "Address").Value;
            var kind = $"{category} {template} {problem?.GetType()} {problem?.StackTrace?.Split('\n')[0]}";
            if ((address == null || rateLimiter.TryTake($"{address} {kind}", MaxLinesPerAddress)) && rateLimiter.TryTake(kind, MaxLinesPerMinute))
                log.Log(level, id, state, problem, write);
        }
    }
}
