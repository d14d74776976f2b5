namespace Services;

/// A budget for each name: it holds 'atOnce' at most, and 'aMinute' comes back each minute.
public sealed class Allowance(TimeProvider time, double atOnce, double aMinute)
{
    readonly Lock gate = new();
    readonly Dictionary<string, (double Left, long At)> all = [];   // names that have everything left aren't kept
    long cleaned = time.GetTimestamp();

    public double Left(string name)
    {
        lock (gate)
            return all.TryGetValue(name, out var known) ? Left(known) : atOnce;
    }

    double Left((double Left, long At) known) => Math.Min(atOnce, known.Left + time.GetElapsedTime(known.At).TotalMinutes * aMinute);

    /// Takes an amount from the budget; a negative one is given back.
    public void Take(string name, double amount)
    {
        lock (gate)
        {
            all[name] = (Math.Min(atOnce, Left(name) - amount), time.GetTimestamp());
            if (time.GetElapsedTime(cleaned).TotalMinutes < 1)
                return;
            cleaned = time.GetTimestamp();
            foreach (var (old, known) in all)
                if (Left(known) >= atOnce)
                    all.Remove(old);
        }
    }
}
