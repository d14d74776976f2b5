/*
 * Opens the inbox from the menu, claims entries by keyboard, and checks the rows, the badge and
 * the gold. Entries come from two sides: AddLocalReward puts them into the inbox directly, and
 * SetInboxReply prepares what the test's server sends. Both have to be called before the inbox is
 * opened. Begin starts server and menu, and runs once more after a simulated crash; the prepared
 * reply outlives that, so the server offers the same reward again.
 */
using HVPlugins.InboxSystem;

namespace Kestrova.Tests;

public sealed class InboxScreenTests : IDisposable
{
    readonly NewPlayer player = new();
    LocalServer server = null!;
    string inboxReply = "";
    /// <summary>
    /// Open at first, so replies come at once. A test closes it with Reset to play a slow service,
    /// and opens it with Set.
    /// </summary>
    readonly ManualResetEventSlim replyGate = new(true);

    Game Game => player.Game;

    public InboxScreenTests()
    {
        GameAssemblies.RegisterTemplates();
        Begin();
    }

    public void Dispose()
    {
        server.Dispose();
        player.Dispose();
    }

    /// <summary>Starts the service of the inbox and opens the menu.</summary>
    void Begin()
    {
        DeviceInfoAndroid.Initialize();
        server = new(Game, request =>
        {
            // Waits before the reply is read, so a request that was held back gets the text valid
            // when the gate opens.
            replyGate.Wait();
            return new(request.Path == "/inbox" ? inboxReply : "");
        });
        ProjectManager.Instance.inboxSystemUrl = server.Url + "inbox";
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        Scene.Load("frontend_F");
        Game.Run(0.5f);
    }

    /// <summary><paramref name="data"/> is "kind;type|item|quantity": "2;2|0|10" is 10 gold, and "1;0|0|0" a message.</summary>
    static void AddLocalReward(string name, string data, int hours = 0) => Inbox.PushLocalRewardToInbox(new()
    {
        RewardName = name, RewardData = data, ExpiredTimeStamp = hours > 0 ? Inbox.GetCurrentTimeMills() + hours * 3_600_000 : -1,
    }, 0);

    /// <summary>
    /// The reply stays in force for later requests until it is replaced. Name and data go into the
    /// JSON as they are, so they must not contain quotation marks or backslashes.
    /// </summary>
    void SetInboxReply(string name, string data) => inboxReply = CryptoUtil.EncryptData($$"""
        {"status":"ok","rewardVersion":"1","rewardResponseList":[
            {"rwd_id":7,"rwd_name":"{{name}}","rwd_data":"{{data}}","create_ts":1,"expire_ts":4102444800000}]}
        """)!;

    /// <summary>The entries from the top; the chosen one in brackets.</summary>
    static string Rows => string.Join(", ", Scene.GetAll<UIInboxRewardItem>().OrderBy(row => row.Get<Rectangle>()!.ToWindow(default).Y)
        .Select(row => row.Button.IsChosen ? $"[{row.Item.m_RewardInfo.RewardName}]" : row.Item.m_RewardInfo.RewardName));

    static string Badge => Scene.GetAll<Badge>().Single(badge => badge.Owner.Parent!.Name == "inbox").Value;

    [Fact]
    public void The_keyboard_finds_and_claims_what_runs_out_first()
    {
        var before = Wallet.Gold;
        AddLocalReward("lasting", "2;2|0|1");
        AddLocalReward("in a day", "2;2|0|10", hours: 24);
        AddLocalReward("soon", "2;2|0|100", hours: 1);
        AddLocalReward("message", "1;0|0|0", hours: 96);
        Game.PressOrClick("inbox");
        // Sorted by the time left: 1 hour, 24 hours, 96 hours. The entry that never expires comes
        // last, although it was added first.
        Assert.Equal("[soon], in a day, message, lasting", Rows);
        Assert.Equal("4", Badge);

        Game.PressOrClick("Down, Down, Enter");   // the first press only shows the focus
        // The second Down reached "in a day", and Enter claimed its 10 gold. The choice then falls
        // on the row that moved up into its place.
        Assert.Equal("soon, [message], lasting", Rows);
        Assert.Equal(before + 10, Wallet.Gold);
        // Claims all that is left to claim: 100 and 1 on top of the 10 make 111. The message has
        // nothing to pay, so it stays, but the badge no longer counts it.
        Game.PressOrClick("A");
        Game.Run(2);
        Assert.Equal("[message]", Rows);
        Assert.Equal(before + 111, Wallet.Gold);
        Assert.Equal("", Badge);
        Game.PressOrClick("Escape, inbox");
        Assert.Equal("[message]", Rows);   // a message that was read stays until it expires
        Assert.Equal("", Badge);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void Without_a_connection_the_inbox_opens_and_what_was_sent_stays_there()
    {
        SetInboxReply("sent", "2;2|0|5");
        AddLocalReward("own", "2;2|0|1");
        var before = Wallet.Gold;
        Game.PressOrClick("inbox");
        // The sent entry expires one day and the local one doesn't, hence this order. The choice
        // stays on the local entry all the same.
        Assert.Equal("sent, [own]", Rows);
        Game.PressOrClick("Escape");
        Game.Web.HasNetwork = () => false;
        Game.PressOrClick("inbox, A");
        // Offline, A pays out only the local reward. The sent one needs the service, so it stays
        // in the list with a hint.
        Assert.Equal("[sent]", Rows);
        Assert.Equal(before + 1, Wallet.Gold);
        Assert.True(Game.HasControl("Label_Claim") && Scene.GetAll<Text>().Any(text => text.Value == "Label_ClaimOffline"));
        Game.Web.HasNetwork = () => true;
        Game.PressOrClick("Enter");
        Assert.Equal("", Rows);
        // The 1 from before and the 5 that had to wait for the connection.
        Assert.Equal(before + 6, Wallet.Gold);
    }

    [Fact]
    public void A_slow_service_keeps_nobody_waiting()
    {
        SetInboxReply("sent", "2;2|0|5");
        AddLocalReward("own", "2;2|0|1");
        var before = Wallet.Gold;
        // Frames otherwise wait for replies, which keeps the tests steady. With the gate closed
        // the game would then stand still, and the test would never reach the line that opens it.
        Game.Web.FramesWaitForReplies = false;
        replyGate.Reset();
        Game.PressOrClick("inbox, Enter");
        Assert.Equal("", Rows);
        Assert.Equal(before + 1, Wallet.Gold);
        replyGate.Set();
        // The reply now arrives in its own time, so the test runs the game until the row appears.
        server.RunUntil(() => Rows == "[sent]");
    }

    /// <summary>
    /// The rows are a negative amount, an item and a type with numbers out of the ordinary, and
    /// text without the expected form. The name with its tag is odd as well.
    /// </summary>
    [Theory]
    [InlineData("2;2|0|-500")]
    [InlineData("2;4|999|1")]
    [InlineData("2;99|0|1")]
    [InlineData("Free gold!")]
    public void Malformed_rewards_in_the_inbox_change_nothing(string data)
    {
        SetInboxReply("<size=900>odd", data);
        // Joins the weapons, as text, and the gold into one string, so a change to either shows in
        // one comparison.
        var before = SaveText.Write(player.Save.unlockedWeapons) + Wallet.Gold;
        Game.PressOrClick("inbox, Enter");
        Assert.Equal(before, SaveText.Write(player.Save.unlockedWeapons) + Wallet.Gold);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        SetInboxReply("sent", "2;2|0|5");
        AddLocalReward("own", "2;5|10|20", hours: 50);
        // The list only sets the number of rounds; NextLanguage does the switching.
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            Game.Step();   // some languages mirror the screen
            Game.PressOrClick("inbox");
            // Goes offline only after the inbox has received the sent entry. The failed claim then
            // puts the offline hint on the screen, so its words are measured too.
            Game.Web.HasNetwork = () => false;
            Game.PressOrClick("Entry7, Label_Claim");
            Assert.Empty(Unreadable.Words);
            Game.Web.HasNetwork = () => true;
            Game.PressOrClick("Escape");
        }
    }

    /// <summary>The inbox has files of its own. They may be older than the progress, for example when that came from another machine.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_claim_pays_once_however_the_game_ends(bool isInboxDataDeleted)
    {
        var before = Wallet.Gold;
        SetInboxReply("sent", "2;2|0|5");
        AddLocalReward("gold", "2;2|0|25");
        // The two presses of Enter claim both entries, 25 and 5, which makes the 30 below.
        Game.PressOrClick("inbox, Enter, Enter");
        // With the inbox's own files gone, only the player's progress can tell that both rewards
        // were paid. The server still sends its entry after the restart, and it must not appear
        // again.
        if (isInboxDataDeleted)
            HVPlayerPref.DeleteAll();

        server.Dispose();
        player.CrashAndRestart();
        Begin();
        Assert.Equal("", Badge);
        Assert.Equal(before + 30, Wallet.Gold);
        Game.PressOrClick("inbox, Enter");
        Assert.Equal("", Rows);
        Assert.Equal(before + 30, Wallet.Gold);
    }
}
