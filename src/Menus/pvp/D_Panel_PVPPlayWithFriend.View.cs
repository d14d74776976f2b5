namespace Kestrova;

[Templates]
partial class D_Panel_PVPPlayWithFriend
{
    const float ContentTop = 288;
    const float Height = 440;
    const float RoomWidth = 1200;

    RoomCode code = null!;
    Button create = null!;
    Button goToRoom = null!;
    Button join = null!;
    InputField m_nameInputField = null!;
    Text m_messageText = null!;
    CanvasGroup joining = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_PVPPlayWithFriend>(s => s.Title = "Match_WithFriend");
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.Dim = 0.6f);
        var page = o.Page();
        screen.BuildLeftPanel(page.Panel("Match_Code").Left(Look.Margin).Top(ContentTop).Size(RoomWidth, Height));
        screen.BuildRightPanel(page.Panel("Match_HaveCode").Right(Look.Margin).Top(ContentTop).Size(1920 - 2 * Look.Margin - Look.Gap - RoomWidth, Height));
    });

    void BuildLeftPanel(SceneObject o)
    {
        code = RoomCode.Build(o);
        o.Fact("info", "Match_TellCode").Wraps = true;
        o.Gap();
        create = o.Button("Match_OpenRoom", "friends", ButtonKind.Main, Key.Enter).Height(80);
        create.Clicked = OnCreateRoom;
        goToRoom = o.Button("Match_GoToRoom", "play", ButtonKind.Main, Key.Enter).Height(80).Hidden();
        goToRoom.Clicked = OnGoToRoom;
        foreach (var button in new[] { create, goToRoom })
        {
            button.Font = Font.PanelTitle;
            button.Price = MatchEntry.Price(Mode);
        }
    }

    void BuildRightPanel(SceneObject o)
    {
        joining = o.Add<CanvasGroup>();
        o.Paragraph("Match_TypeCode");
        m_nameInputField = o.Input("Code", "Match_Code");
        m_nameInputField.MaxLength = MaxCodeLength;
        m_nameInputField.IsAllowed = char.IsAsciiDigit;
        m_nameInputField.Changed = OnValueChange;
        m_nameInputField.Submitted = _ => join.Click();
        m_messageText = o.Fact("warning", "Match_CodeRefused", Look.Bad, colour: Look.Text);
        m_messageText.Wraps = true;
        o.Gap();
        join = o.Button("Match_Join", key: Key.J).Height(80);
        join.Font = Font.PanelTitle;
        join.Price = MatchEntry.Price(Mode);
        join.Clicked = OnJoinRoom;
        OnValueChange("");
    }

    /// <summary>Gives Enter to "join" once a code is typed, and otherwise to "create a room".</summary>
    void OnValueChange(string typedCode)
    {
        join.Usable = typedCode.Length >= MinCodeLength;
        join.Kind = join.Usable ? ButtonKind.Main : ButtonKind.Normal;
        join.Key = join.Usable ? Key.Enter : Key.J;
        create.Kind = join.Usable ? ButtonKind.Normal : ButtonKind.Main;
        create.Key = join.Usable ? Key.O : Key.Enter;
        HideMessage();
    }

    void HideMessage() => m_messageText.Owner.Parent!.Active = false;

    void Refuse()
    {
        m_messageText.Owner.Parent!.Active = true;
        CancelCall(HideMessage);
        After(NoticeDuration, HideMessage);
    }

    /// <summary>Shows the code of the player's own room. They can't join another one then.</summary>
    void ShowRoom()
    {
        code.Show(roomCodeText);
        create.Owner.Active = false;
        goToRoom.Owner.Active = true;
        joining.Alpha = 0.3f;
        joining.Usable = false;
    }
}
