namespace Kestrova;

/// <summary>A question whose answers call the actions that its opener sets.</summary>
[Templates]
public sealed class GenericPopup : Component
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "GenericPopUp_UGUI", o =>
    {
        var it = o.Add<GenericPopup>();
        var panel = o.Popup("Title");
        it.m_title = panel.GetBelow<Text>(inactiveToo: true)!;
        it.m_body = panel.Paragraph("");
        var answers = panel.Answers();
        it.m_CancelButton = answers.Button("Label_Cancel", key: Key.Escape);
        it.m_CancelButton.Clicked += () => it.Answer(it.OnCancelCallback);
        it.m_ConfirmButton = answers.Button("Label_Ok", kind: ButtonKind.Main, key: Key.Enter).Grow();
        it.m_ConfirmButton.Clicked += () => it.Answer(it.OnConfirmCallback);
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
