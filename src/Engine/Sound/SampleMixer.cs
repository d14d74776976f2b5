namespace Engine;

/// <summary>Mixes all voices of a game. The game's thread gives orders between two blocks of the sound device's thread.</summary>
public sealed class SampleMixer
{
    /// <summary>5 ms: within a block volumes glide, so that nothing clicks.</summary>
    const int BlockSize = 240;

    const int MaxVoices = 48;

    /// <summary>More voices of one sound can't be told apart.</summary>
    const int MaxVoicesPerSound = 6;

    /// <summary>Places for voices, with room for those that fade out.</summary>
    const int VoiceSlotCount = MaxVoices + 16;

    /// <summary>How many times louder a loop must be to replace another voice, or engines would take turns all the time.</summary>
    const float LoopReplaceFactor = 1.25f;

    readonly Lock voicesLock = new();
    readonly Voice[] voices = [.. Enumerable.Range(0, VoiceSlotCount).Select(_ => new Voice())];
    readonly MixGroups groups = new();
    readonly Limiter limiter = new(-1);
    readonly Dictionary<Sound, int> lastTakes = [];
    readonly Random random = new();
    readonly Vector2[] block = new Vector2[BlockSize];
    int blockIndex = BlockSize;
    bool areAllPaused;

    internal void Apply(MixerSettings settings)
    {
        lock (voicesLock)
            groups.Apply(settings);
    }

    internal void FadeTo(string snapshot, float seconds)
    {
        lock (voicesLock)
            groups.FadeTo(snapshot, seconds);
    }

    /// <summary>Pauses all voices, or lets them go on where they were.</summary>
    internal void SetPaused(bool isPaused)
    {
        lock (voicesLock)
            areAllPaused = isPaused;
    }

    internal void Play(SoundSource source, Sound sound, in Listener ear)
    {
        lock (voicesLock)
        {
            foreach (var voice in voices)
                if (voice.IsBusy && voice.Source == source && voice.FollowsSource)
                {
                    voice.FollowsSource = false;
                    voice.IsEnding |= StopsAtOnce(source);
                }

            Begin(source, sound, 1, ear)?.FollowsSource = true;
        }
    }

    internal void Pause(SoundSource source, bool isPaused)
    {
        lock (voicesLock)
            foreach (var voice in voices)
                if (voice.IsBusy && voice.Source == source)
                    voice.IsPaused = isPaused;
    }

    internal void Stop(SoundSource source)
    {
        lock (voicesLock)
            foreach (var voice in voices)
                if (voice.IsBusy && voice.Source == source)
                {
                    voice.FollowsSource = false;
                    voice.IsEnding |= StopsAtOnce(source);
                }
    }

    static bool StopsAtOnce(SoundSource source) => source.Loops || !source.PlaysToEnd;

    /// <summary>Moves the voices with their sources, and lets loops join in that weren't ready or had to make room.</summary>
    internal void Follow(List<SoundSource> playing, in Listener ear)
    {
        lock (voicesLock)
        {
            foreach (var voice in voices)
                if (voice is { IsBusy: true, FollowsSource: true, IsEnding: false })
                    voice.Follow(ear);

            foreach (var source in playing)
                if (source is { Loops: true, isPaused: false } && !IsHeard(source))
                    Begin(source, source.currentSound!, 1, ear)?.FollowsSource = true;
        }
    }

    bool IsHeard(SoundSource source)
    {
        foreach (var voice in voices)
            if (voice is { IsBusy: true, IsEnding: false, FollowsSource: true } && voice.Source == source)
                return true;

        return false;
    }

    Voice? Begin(SoundSource source, Sound sound, float volume, in Listener ear)
    {
        var targetGain = ear.GetVolume(source);
        if (ear.IsAfar(source))
            sound = sound.FromAfar ?? sound;

        if (!sound.IsReady || targetGain == default)
            return null;

        var voice = MakeRoom(sound, volume * MathF.Max(targetGain.X, targetGain.Y), source.Loops);
        if (voice is null)
            return null;

        voice.Begin(source, sound, ChooseTake(sound), volume, ear);
        foreach (var other in voices)
            if (other != voice && other is { IsBusy: true, FollowsSource: true, IsEnding: false })
                voice.SynchroniseWith(other);

        voice.Group = groups.GetOrAdd(source.Group);
        voice.DuckingBits = groups.GetDuckingBits(source.Group, sound);
        return voice;
    }

    /// <summary>Finds a place for a voice. If there are too many voices, or too many alike, the quietest yields, and of equals the oldest.</summary>
    Voice? MakeRoom(Sound sound, float loudness, bool loops)
    {
        Voice? free = null;
        Voice? leastImportant = null;
        Voice? leastImportantOfSameSound = null;
        var count = 0;
        var sameSoundCount = 0;
        foreach (var voice in voices)
        {
            if (!voice.IsBusy)
                free ??= voice;

            if (!voice.IsBusy || voice.IsEnding)
                continue;

            count++;
            leastImportant = voice.IsLessImportantThan(leastImportant) ? voice : leastImportant;
            if (voice.Sound != sound)
                continue;

            sameSoundCount++;
            leastImportantOfSameSound = voice.IsLessImportantThan(leastImportantOfSameSound) ? voice : leastImportantOfSameSound;
        }

        var rival = count >= MaxVoices ? leastImportant : null;
        if (sameSoundCount >= MaxVoicesPerSound)
            rival = leastImportantOfSameSound;

        if (free is null || rival is null)
            return free;

        if (loudness < rival.Loudness * (loops ? LoopReplaceFactor : 1))
            return null;

        rival.IsEnding = true;
        return free;
    }

    int ChooseTake(Sound sound)
    {
        var count = sound.Takes.Length;
        var last = lastTakes.GetValueOrDefault(sound, -1);
        var next = 0;
        if (last < 0)
            next = random.Next(count);
        else if (count > 1)
            next = (last + 1 + random.Next(count - 1)) % count;

        lastTakes[sound] = next;
        return next;
    }

    /// <summary>Fills a stereo buffer at 48 kHz.</summary>
    public void Mix(Span<float> buffer)
    {
        for (var i = 0; i < buffer.Length; i += 2)
        {
            if (blockIndex == BlockSize)
                MixBlock();

            var sample = limiter.Next(block[blockIndex]);
            blockIndex++;
            buffer[i] = sample.X;
            buffer[i + 1] = sample.Y;
        }
    }

    void MixBlock()
    {
        Array.Clear(block);
        blockIndex = 0;
        lock (voicesLock)
        {
            groups.Update(voices, BlockSize / (float)Sound.SampleRate);
            foreach (var voice in voices)
                if (voice.IsBusy)
                    voice.AddTo(block, areAllPaused ? 0 : groups.GetGain(voice.Group));
        }
    }
}
