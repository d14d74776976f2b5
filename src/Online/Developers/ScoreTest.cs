/*
 * Draws a test console whose buttons log in a made-up player and read or write that player's
 * records. Draw shows the login buttons or, once connected, the record controls, and acts on a
 * button in the same pass that draws it. Requests go through RecordStore, which shares this
 * panel's TesterNetwork and so its login. Replies come back by callbacks that change the friend
 * list or score, or add console lines, which a later pass shows.
 */
namespace Kestrova;

/// <summary>A console for developers: friends, scores, challenges and gifts of players whom they make up, as records on the game's service.</summary>
[InitializedAtStart]
public sealed class ScoreTest : Q_Panel
{
    public const string Name = "ScoreTest_UGUI";

    const int InitialScore = 1000;

    /// <summary>The score that every challenge sets.</summary>
    const string ChallengeScore = "069069";

    /// <summary>
    /// Four tables, two indexes and two fields. They are sent as they stand, so they must match the
    /// names on the service.
    /// </summary>
    const string Friends = "Friends";
    const string Scores = "Scores";
    const string Challenges = "Challenges";
    const string Gifts = "Gifts";
    const string FrienderIndex = "ByFriender";
    const string IdIndex = "ByFBID";
    const string Id = "FBID";
    const string Score = "Score";

    /// <summary>Null in players' builds.</summary>
    static readonly Template? view = Build.IsDevelopment ? new(RUDID_PanelManager.TemplateFolder + Name, Show) : null;

    public static void Show(SceneObject o)
    {
        var screen = o.Add<ScoreTest>(p => p.Title = "Records");
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.9f), Look.NearBlack.Alpha(0.9f)).Fill();
        var page = o.Page().Box("Console").Left(Look.Margin).Right(Look.Margin).Top(Look.HeaderHeight).Bottom(Look.Margin);
        screen.page = page.Add<DebugPage>(p => p.Draw = screen.Draw);
    }

    readonly TesterNetwork net = new();
    readonly RecordStore db;
    readonly List<string> consoleStrings = [];
    readonly List<string> friendIDs = [];
    /// <summary>
    /// Survives a logout, unlike friendIDs, so that the next player can befriend those who logged
    /// in before.
    /// </summary>
    readonly List<string> potentialFriends = [];
    readonly string[] loginIDs = ["Ada", "Bora", "Cem"];
    DebugPage page = null!;
    int score = InitialScore;
    string chatText = "";
    string chatReceived = "";

    /// <summary>
    /// Field initializers run before this body, so net already exists here.
    /// </summary>
    public ScoreTest() => db = new(net);

    void Log(string text, bool clear = false)
    {
        if (clear)
            consoleStrings.Clear();

        consoleStrings.Add(text);
        Game.Current.Log.Note(text);
    }

    public override void OnExit() => LogOut();

    /// <summary>
    /// Paired with the removal in OnDisabled, so a disabled panel gets no chat events.
    /// </summary>
    protected override void OnEnabled() => Q_Event.Add(OnEvent);
    protected override void OnDisabled() => Q_Event.Remove(OnEvent);

    void OnEvent(Q_EventId id, object?[] values)
    {
        if (id == Q_EventId.NET_RCV_CHAT)
            chatReceived = $"{values[0]}";
    }

    void LogOut()
    {
        net.Logout();
        consoleStrings.Clear();
        friendIDs.Clear();
        score = InitialScore;
    }

    void Draw()
    {
        if (net.Connected)
            DrawRecords();
        else
            foreach (var name in loginIDs)
                if (page.Button($"Login with faked FacebookID {name}"))
                    net.Login(name, this);

        if (page.Button("Back"))
        {
            LogOut();
            RUDID_PanelManager.PreviousState();
        }
    }

    void DrawRecords()
    {
        if (!net.JoinedRoom && page.Button("Join"))
            net.JoinRoom();

        DrawFriends();
        DrawScores();
        // The first list holds names and values in turn, the second the fields to show. If Ada
        // challenges Bora, the record has FBID Bora, Challenger Ada and Score 069069; Bora then
        // sees "069069,Ada," and the date.
        DrawMessages("Challenge", Challenges, ["Challenger", net.userid, Score, ChallengeScore], [Score, "Challenger", "Date"]);
        DrawMessages("Gift", Gifts, ["Gifter", net.userid, "Gift", "Gift01", "Level", "0"], ["Gifter", "Gift", "Level"]);
        if (net.JoinedRoom && page.Button("Leave Room"))
            net.LeaveRoom();

        if (page.Button("Logout"))
            LogOut();

        foreach (var line in consoleStrings)
            page.Label(line);

        if (net.JoinedRoom)
            DrawTalk();

        if (page.Button("Clear"))
            consoleStrings.Clear();
    }

    void DrawTalk()
    {
        chatText = page.Field("Chat", chatText);
        page.ContinueRow();
        if (page.Button("Send"))
        {
            net.Send("Chat", chatText);
            chatText = "";
        }

        page.ContinueRow();
        page.Label(chatReceived);
    }

    /// <summary>Everybody who has logged in to this console can become a friend of the others.</summary>
    void DrawFriends()
    {
        if (!potentialFriends.Contains(net.userid))
            potentialFriends.Add(net.userid);

        // The array is fixed before any button adds a friend. If Ada, Bora and Cem have logged in
        // and Ada already has Bora, Ada sees only "Add Cem".
        foreach (var id in potentialFriends.Where(id => id != net.userid).Except(friendIDs).ToArray())
            if (page.Button($"Add {id}"))
            {
                friendIDs.Add(id);
                db.SaveRecordUnique(Friends, FrienderIndex, ["Friender", net.userid, "Friendee", id]);
                // Friendship is stored once in each direction, because "Get Friends" searches by
                // the Friender field alone.
                db.SaveRecordUnique(Friends, FrienderIndex, ["Friender", id, "Friendee", net.userid]);
            }

        if (page.Button("Get Friends"))
        {
            // Empties the list at once, not on reply, so it stays empty if the request fails.
            friendIDs.Clear();
            db.LoadRecords(found =>
            {
                foreach (var friend in found.OfType<string>())
                {
                    friendIDs.Add(friend);
                    Log(friend);
                }
            }, Friends, FrienderIndex, net.userid, ["Friendee"]);
        }

        if (page.Button("Load Player"))
            db.LoadPlayerObject(player => Log($"Loaded from [PlayerObjects] => {player}", clear: true));
    }

    void DrawScores()
    {
        if (page.Button("Load Score"))
            db.LoadRecord(found =>
            {
                // Without a record, or with text that is no whole number, the current score stays.
                if (int.TryParse(found as string, out var savedScore))
                    score = savedScore;

                Log($"Loaded from [Scores: {net.userid}] => {found}");
            }, Scores, IdIndex, net.userid, [Score]);

        if (page.Button("Load Friends Scores"))
            foreach (var id in friendIDs)
                db.LoadRecord(found => Log($"Loaded from friend scores ==> {found}"), Scores, IdIndex, id, [Id, Score]);

        // Finds the record by the player's id and overwrites its score, so saving again adds no
        // second one.
        if (page.Button("Save Score"))
            db.SaveRecord(Scores, Id, net.userid, Score, score);

        page.ContinueRow();
        // Input such as "12a" is dropped and the old score is kept.
        if (int.TryParse(page.Field("Score", $"{score}"), out var typedScore))
            score = typedScore;
    }

    /// <summary>
    /// Records carry the receiver's id in FBID. Issuing therefore writes a friend's id, while
    /// viewing and clearing use the player's own and concern what was received, not what was sent.
    /// </summary>
    void DrawMessages(string kind, string table, string[] namesAndValues, string[] fields)
    {
        foreach (var id in friendIDs)
            if (page.Button($"Issue {kind} to {id}"))
                db.SaveRecordEx(table, Id, id, namesAndValues);   // adds a record, where SaveRecord changes the one that is there

        if (page.Button($"View {kind}s"))
            db.LoadRecords(found => Array.ForEach(found, record => Log($"{record}")), table, IdIndex, net.userid, fields);

        page.ContinueRow();
        if (page.Button($"Clear {kind}s"))
            db.DeleteRecords(table, IdIndex, net.userid);
    }
}
