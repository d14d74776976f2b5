using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace World.Tests;

/// <summary>Messages between objects go by name, which the compiler doesn't check.</summary>
public partial class MessageTests
{
    [GeneratedRegex("""\b(?:Send|SendBelow|VoiceOver|SendToUnits)(?:<\w+>)?\(([^()]*)""")]
    private static partial Regex Calls { get; }

    [GeneratedRegex("""(?<=")\w+(?=")""")]
    private static partial Regex Texts { get; }

    static IEnumerable<string> SentByCode([CallerFilePath] string sourceFile = "") =>
        from folder in new[] { "Core", "Battle", "Menus", "World" }
        from file in Directory.EnumerateFiles(Path.Combine(sourceFile, "../../../src", folder), "*.cs", SearchOption.AllDirectories)
        from call in Calls.Matches(File.ReadAllText(file))
        from text in Texts.Matches(call.Groups[1].Value)
        select text.Value;

    static IEnumerable<string> SentBy(IEnumerable<string> missions) =>
        from mission in missions
        from trigger in MissionPlan.Parse(Resources.Text($"missions/{mission}")!).Triggers
        from action in trigger.Do
        where action.Do == MissionAction.SendMessage
        select action.Text;

    [Fact]
    public void Whatever_is_sent_is_heard_by_somebody()
    {
        var missions = MissionNames.All;
        using var game = new Game();
        var receivedMessages = from assembly in GameAssemblies.All
                    from type in assembly.GetTypes()
                    from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    where method.IsDefined(typeof(MessageAttribute))
                    select method.Name;
        string[] sent = [.. SentByCode(), .. SentBy(missions)];
        Assert.Contains("OnTakeDamage", sent);
        Assert.Contains("OnPauseMovemnt", sent);   // sent by `SendToUnits`
        Assert.Equal([], sent.Except(receivedMessages));
    }
}
