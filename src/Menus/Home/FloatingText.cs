namespace Kestrova;

/// <summary>Words that pass over the screen.</summary>
[InitializedAtStart]
public static class FloatingText
{
    const float DefaultDestroyTime = 7;

    static readonly Template template = new(RUDID_PanelManager.TemplateFolder + "FloatingText", o =>
    {
        o.OverlayCanvas(order: 200).Get<Canvas>()!.Clickable = false;
        o.Text("", Font.Large).Bottom(260).IsOutlined = true;
    });

    /// <summary>Shows the text for <paramref name="destroyTime"/> seconds; 0 means <see cref="DefaultDestroyTime"/>.</summary>
    public static void Show(string text, float destroyTime)
    {
        if (text == "")
            return;

        var message = template.New();
        message.GetBelow<Text>()!.Value = text;
        Q_StateManager.self?.SetParentToUGUI(message);
        _ = new Tween(message, destroyTime > 0 ? destroyTime : DefaultDestroyTime, _ => { })
            { RealTime = true, Completed = message.Destroy };
    }
}
