using System.Collections.Concurrent;
using System.Reflection;

namespace World.Tests;

public sealed class ComponentTests
{
    /// <summary>Components that can't run on a bare control or in a template of their own, by what they need.</summary>
    static readonly string[] excludedTypes =
    [
        // the gallery
        "Army", "Hits", "Opener", "SoundKey", "Umpire",
        // a scene
        "BXManager", "CanvasMenuMain", "CanvasMenuHeader", "D_Panel_InboxScreen", "Homecoming", "HVPluginsManager", "Loader", "MenuManager",
        // a screen
        "CanvasHUDWeaponObject", "CanvasMenuRudidSelect", "CanvasMenuWeaponSelect", "D_Panel_CheatPopup", "UIFloatingText",
        // a season, or words to show
        "GlobalPanel", "Speech",
        // pictures
        "AnimEffect", "ButtonGlowTween", "SpriteMovement", "TgButton",
    ];

    [Fact]
    public void Every_component_runs_on_a_control_or_in_its_template()
    {
        GameAssemblies.RegisterTemplates();
        var components = GameAssemblies.All.SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(Component))
            && !type.IsAbstract && !type.IsGenericTypeDefinition && !excludedTypes.Contains(type.Name) && !WaitsForQuestion(type));
        var templates = TemplatesByComponent();
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(components, component =>
        {
            var fault = FindFault(() => CreateControl(component.Name).Add(component));
            if (fault is null)
                return;

            var runsInTemplate = templates.TryGetValue(component, out var template) && FindFault(() => template.New()) is null;
            if (!runsInTemplate)
                faults.Add($"{component.Name}: {fault}");
        });
        Assert.Empty(faults);
    }

    /// <summary>Whether a component is a popup that can only be opened with what it asks.</summary>
    static bool WaitsForQuestion(Type component) => component.GetFields(BindingFlags.Static | BindingFlags.NonPublic)
        .Any(field => field.FieldType.IsGenericType && field.FieldType.GetGenericTypeDefinition() == typeof(Popup<>));

    static SceneObject CreateControl(string name)
    {
        var control = new SceneObject(name).OverlayCanvas();
        control.Add<ScrollView>();
        control.Add<Button>();
        control.Add<Camera>();
        return control;
    }

    /// <summary>The smallest template that has each component.</summary>
    static Dictionary<Type, Template> TemplatesByComponent()
    {
        using var player = new NewPlayer();
        return Template.all.Values.Select(template => (template, parts: PartsOf(template))).OrderBy(entry => entry.parts.Length)
            .SelectMany(entry => entry.parts, (entry, part) => (part, entry.template)).DistinctBy(pair => pair.part).ToDictionary();
    }

    static Type[] PartsOf(Template template)
    {
        try
        {
            return [.. template.Prototype.GetAllBelow<Component>(inactiveToo: true).Select(part => part.GetType())];
        }
        catch (InvalidOperationException)
        {
            return [];   // a popup that can't open without its question
        }
    }

    static Exception? FindFault(Func<object> make)
    {
        using var player = new NewPlayer();
        try
        {
            make();
            player.Game.Run(1);
        }
        catch (Exception fault)
        {
            return fault;
        }

        return player.Game.Errors.FirstOrDefault();
    }
}
