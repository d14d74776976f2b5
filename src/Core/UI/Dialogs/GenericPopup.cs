namespace Kestrova;

/// <summary>Nothing in the game uses this. A question whose answers call the actions that its opener sets.</summary>
[InitializedAtStart]
public sealed class GenericPopup : Component
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "GenericPopUp_UGUI", o =>
    {
        var popup = o.Add<GenericPopup>();
        var panel = o.Popup("Title");
        popup.m_title = panel.GetBelow<Text>(inactiveToo: true)!;
        popup.m_body = panel.Paragraph("");
        var answers = panel.Answers();
        popup.m_CancelButton = answers.Button("Label_Cancel", key: Key.Escape);
        popup.m_CancelButton.Clicked += () => popup.Answer(popup.OnCancelCallback);
        popup.m_ConfirmButton = answers.Button("Label_Ok", kind: ButtonKind.Main, key: Key.Enter).Grow();
        popup.m_ConfirmButton.Clicked += () => popup.Answer(popup.OnConfirmCallback);
    });

    public Text m_title = null!;
    public Text m_body = null!;
    public Button m_CancelButton = null!;
    public Button m_ConfirmButton = null!;
    public Action? OnConfirmCallback;
    public Action? OnCancelCallback;

    void Answer(Action? call)
    {
        RUDID_PanelManager.DeactivatePopUp(Owner);
        call?.Invoke();
    }
}
