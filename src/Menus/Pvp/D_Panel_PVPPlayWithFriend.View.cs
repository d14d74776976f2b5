namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_PVPPlayWithFriend
{
    const float ContentTop = 288;
    const float Height = 440;
    const float RoomWidth = 1200;

    RoomCodePanel codePanel = null!;
    Button createButton = null!;
    Button goToRoomButton = null!;
    Button joinButton = null!;

    /// <summary>Here the player types the code of a friend's room.</summary>
    InputField m_nameInputField = null!;
    Text m_messageText = null!;
    CanvasGroup joinPanel = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_PVPPlayWithFriend>(s => s.Title = "Match_WithFriend");
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.DimOpacity = 0.6f);
        var page = o.Page();
        screen.BuildLeftPanel(page.Panel("Match_Code").Left(Look.Margin).Top(ContentTop).Size(RoomWidth, Height));
        screen.BuildRightPanel(page.Panel("Match_HaveCode").Right(Look.Margin).Top(ContentTop).Size(1920 - 2 * Look.Margin - Look.Gap - RoomWidth, Height));
    });

    void BuildLeftPanel(SceneObject o)
    {
        codePanel = RoomCodePanel.Build(o);
        o.IconText("info", "Match_TellCode").Wraps = true;
        o.FlexibleSpace();
        createButton = o.Button("Match_OpenRoom", "friends", ButtonKind.Main, Key.Enter).Height(80);
        createButton.Clicked = OnCreateRoom;
        goToRoomButton = o.Button("Match_GoToRoom", "play", ButtonKind.Main, Key.Enter).Height(80).Hidden();
        goToRoomButton.Clicked = OnGoToRoom;
        foreach (var button in new[] { createButton, goToRoomButton })
        {
            button.Font = Font.PanelTitle;
            button.IconAndAmount = MatchEntry.GetPrice(Mode);
        }
    }

    void BuildRightPanel(SceneObject o)
    {
        joinPanel = o.Add<CanvasGroup>();
        o.Paragraph("Match_TypeCode");
        m_nameInputField = o.Input("Code", "Match_Code");
        m_nameInputField.MaxLength = MaxCodeLength;
        m_nameInputField.IsAllowed = char.IsAsciiDigit;
        m_nameInputField.Changed = OnValueChange;
        m_nameInputField.Submitted = _ => joinButton.Click();
        m_messageText = o.IconText("warning", "Match_CodeRefused", Look.Bad, colour: Look.PrimaryText);
        m_messageText.Wraps = true;
        o.FlexibleSpace();
        joinButton = o.Button("Match_Join", key: Key.J).Height(80);
        joinButton.Font = Font.PanelTitle;
        joinButton.IconAndAmount = MatchEntry.GetPrice(Mode);
        joinButton.Clicked = OnJoinRoom;
        OnValueChange("");
    }

    /// <summary>Gives Enter to "join" once a code is typed, and otherwise to "create a room".</summary>
    void OnValueChange(string typedCode)
    {
        joinButton.Usable = typedCode.Length >= MinCodeLength;
        joinButton.Kind = joinButton.Usable ? ButtonKind.Main : ButtonKind.Normal;
        joinButton.Key = joinButton.Usable ? Key.Enter : Key.J;
        createButton.Kind = joinButton.Usable ? ButtonKind.Normal : ButtonKind.Main;
        createButton.Key = joinButton.Usable ? Key.O : Key.Enter;
        HideMessage();
    }

    void HideMessage() => m_messageText.Owner.Parent!.Active = false;

    void ShowRefusal()
    {
        m_messageText.Owner.Parent!.Active = true;
        CancelCall(HideMessage);
        After(NoticeDuration, HideMessage);
    }

    /// <summary>Shows the code of the player's own room. They can't join another one then.</summary>
    void ShowRoom()
    {
        codePanel.Show(roomCodeText);
        createButton.Owner.Active = false;
        goToRoomButton.Owner.Active = true;
        joinPanel.Alpha = 0.3f;
        joinPanel.Usable = false;
    }
}
