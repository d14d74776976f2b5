using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Kestrova.Tests;

/// <summary>Collects what the services log, from the level <paramref name="minLevel"/> on.</summary>
sealed class ServiceFaults(LogLevel minLevel = LogLevel.Error) : ILoggerProvider, ILogger
{
    public readonly ConcurrentQueue<string> All = new();

    public ILogger CreateLogger(string category) => this;

    public bool IsEnabled(LogLevel level) => level >= minLevel;

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? problem, Func<TState, Exception?, string> formatter)
    {
        if (IsEnabled(level))
            All.Enqueue($"{formatter(state, problem)}: {problem}");
    }

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public void Dispose() { }
}
