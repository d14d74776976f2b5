using System.Globalization;

namespace Kestrova;

/// <summary>What the command line asks for.</summary>
sealed class Switches
{
    public bool Help { get; private set; }
    public bool Headless { get; private set; }
    public int Seed { get; private set; } = Environment.TickCount;
    public bool MakeSounds { get; private set; }

    /// <summary>The standard folder may be missing: not every user has a home.</summary>
    public string DataFolder { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Zuvez Kestrova");

    /// <summary>The folder of the services, or <see cref="GameServices.Off"/>; null for the standard folder.</summary>
    public string? ServicesFolder { get; private set; }
    public string? ScreenshotFile { get; private set; }

    /// <summary>Game time before the screenshot, between the pictures of a flight, or until a headless game ends. Null for the default.</summary>
    public float? AfterSeconds { get; private set; }
    public string? Gallery { get; private set; }
    public string? Mission { get; private set; }
    public bool Autoplay { get; private set; }
    public string? TourFolder { get; private set; }

    /// <summary>The rank of the new player that --level creates.</summary>
    public int? Level { get; private set; }

    /// <summary>Null unless it is named.</summary>
    public (int Width, int Height)? Size { get; private set; }

    /// <summary>True when the game opens a window to be played, and does nothing else.</summary>
    public bool IsForPlayer => this is { Headless: false, MakeSounds: false, Autoplay: false, ScreenshotFile: null, TourFolder: null };

    /// <param name="ValueName">Empty without a value; in brackets when the value may be missing.</param>
    sealed record Switch(string Name, string ValueName, string Description, Action<Switches, string> Apply)
    {
        public bool TakesValue => ValueName != "";
        public bool NeedsValue => TakesValue && !ValueName.StartsWith('[');
    }

    static readonly Switch[] all =
    [
        new("--help", "", "show this list", (s, _) => s.Help = true),
        new("--headless", "", "run without a window", (s, _) => s.Headless = true),
        new("--seed", "N", "start chance from this number", (s, v) => s.Seed = int.Parse(v)),
        new("--data", "DIR", "keep the player's data in this folder", (s, v) => s.DataFolder = v),
        new("--services", "DIR", $"keep the data of this machine's services in this folder; {GameServices.Off}: play offline",
            (s, v) => s.ServicesFolder = v),
        new("--shot", "FILE", "write a PNG of the window and end", (s, v) => s.ScreenshotFile = v),
        new("--after", "SECONDS", "game time before the picture (1), between those of a flight (10), or before a headless game ends",
            (s, v) => s.AfterSeconds = float.Parse(v, CultureInfo.InvariantCulture)),
        new("--gallery", "[PAGE]", "look at the engine's parts", (s, v) => s.Gallery = v),
        new("--mission", "ID", "play this mission at once", (s, v) => s.Mission = v),
        new("--autoplay", "", "let the mission play itself, and print how it went", (s, _) => s.Autoplay = true),
        new("--tour", "DIR", "walk through the game alone, and keep a picture of every screen in this folder; with --autoplay pictures of the flight",
            (s, v) => s.TourFolder = v),
#if !FOR_PLAYERS
        new("--level", "N", "begin as somebody of this rank, in a folder that --data names", (s, v) => s.Level = int.Parse(v)),
#endif
        new(GameSound.SwitchName, "", "make the sounds that are missing, as the first start does, and end", (s, _) => s.MakeSounds = true),
        new("--size", "WxH", "size of the window", (s, v) => s.Size = ParseSize(v)),
    ];

    public static string List => string.Join('\n', all.Select(s => $"  {s.Name + " " + s.ValueName,-20} {s.Description}"));

    /// <summary>Throws a FormatException whose message is meant for the player.</summary>
    public static Switches Parse(string[] args)
    {
        var switches = new Switches();
        for (var i = 0; i < args.Length; i++)
        {
            var match = Array.Find(all, s => s.Name == args[i]) ?? throw new FormatException(
                $"There is no switch '{args[i]}'. There are: {string.Join(", ", all.Select(s => s.Name))}.");
            var hasValue = match.TakesValue && i + 1 < args.Length && !args[i + 1].StartsWith("--");
            if (match.NeedsValue && !hasValue)
                throw new FormatException($"{match.Name} needs a value: {match.Name} {match.ValueName}");

            if (hasValue)
                i++;

            var value = hasValue ? args[i] : "";
            try
            {
                match.Apply(switches, value);
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                throw new FormatException($"{match.Name} can't be '{value}'; it is {match.Name} {match.ValueName}");
            }
        }

        if (switches is { Headless: true, ScreenshotFile: not null })
            throw new FormatException("--shot takes a picture of the window, and --headless opens none.");

        if (switches.Level != null && !args.Contains("--data"))
            throw new FormatException("--level writes a progress of its own: name a folder for it with --data DIR");

        if (switches is { Autoplay: true, Mission: null })
            throw new FormatException("--autoplay plays a mission: name it with --mission ID");

        return switches;
    }

    static (int, int) ParseSize(string text) =>
        text.Split('x') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : throw new FormatException();
}
