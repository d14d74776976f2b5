namespace Engine;

/// <summary>How loud each group of sounds is at the moment: by the settings, and by what it has to make room for.</summary>
sealed class MixGroups
{
    sealed class Group
    {
        // Decibels
        public float Level;
        public float Target;

        /// <summary>Decibels a second.</summary>
        public float FadeSpeed;

        public float Gain = 1;
    }

    readonly Dictionary<string, int> numbers = [];
    readonly List<Group> groups = [];
    MixerSettings settings = new();

    /// <summary>How far each of the settings' duckings has gone, from 0 to 1.</summary>
    float[] duckingLevels = [];

    public void Apply(MixerSettings newSettings)
    {
        settings = newSettings;
        duckingLevels = new float[newSettings.Ducking.Length];
        foreach (var name in settings.Snapshots.Values.SelectMany(levels => levels.Keys))
            GetOrAdd(name);
    }

    /// <summary>Returns the number of a group.</summary>
    public int GetOrAdd(string name)
    {
        if (numbers.TryGetValue(name, out var number))
            return number;

        groups.Add(new());
        number = groups.Count - 1;
        numbers[name] = number;
        return number;
    }

    /// <summary>The duckings that a sound sets off, a bit for each.</summary>
    public uint GetDuckingBits(string group, Sound sound)
    {
        var bits = 0u;
        for (var i = 0; i < settings.Ducking.Length; i++)
            if (settings.Ducking[i].While.Contains(group) || settings.Ducking[i].While.Contains(sound.Path))
                bits |= 1u << i;

        return bits;
    }

    public void FadeTo(string snapshot, float seconds)
    {
        var levels = settings.Snapshots.GetValueOrDefault(snapshot);
        foreach (var (name, number) in numbers)
        {
            var group = groups[number];
            group.Target = levels?.GetValueOrDefault(name) ?? 0;
            group.FadeSpeed = MathF.Abs(group.Target - group.Level) / MathF.Max(seconds, 1e-3f);
        }
    }

    public float GetGain(int group) => groups[group].Gain;

    /// <summary>Moves all groups closer to their levels.</summary>
    public void Update(Voice[] voices, float seconds)
    {
        for (var i = 0; i < duckingLevels.Length; i++)
        {
            var rule = settings.Ducking[i];
            var target = IsHeard(voices, 1u << i, maxAge: rule.For) ? 1 : 0;
            var duration = target > duckingLevels[i] ? rule.Attack : rule.Release;
            duckingLevels[i] += (target - duckingLevels[i]) * (1 - MathF.Exp(-seconds / duration));
        }

        foreach (var (name, number) in numbers)
        {
            var group = groups[number];
            group.Level += Math.Clamp(group.Target - group.Level, -group.FadeSpeed * seconds, group.FadeSpeed * seconds);
            var level = group.Level;
            for (var i = 0; i < duckingLevels.Length; i++)
                level += duckingLevels[i] * settings.Ducking[i].Lowers.GetValueOrDefault(name);

            group.Gain = MixerSettings.ToGain(level);
        }
    }

    static bool IsHeard(Voice[] voices, uint duckingBit, float maxAge)
    {
        foreach (var voice in voices)
            if (voice.IsHeard && (voice.DuckingBits & duckingBit) != 0 && voice.Age <= maxAge * Sound.SampleRate)
                return true;

        return false;
    }
}
