namespace World.Tests;

/// <summary>The missions with lessons, played by somebody who presses anything, and by a player who follows the lessons.</summary>
public class FirstBattlesTests
{
    [Theory]
    [InlineData("Challenge_T1_C1", eINGAME_FTUE_SAVE_STATE.First_Mission, InputDevices.Mouse)]
    [InlineData("Challenge_T1_C2", eINGAME_FTUE_SAVE_STATE.Second_Mission, InputDevices.Keys)]
    [InlineData("Challenge_T1_C3", eINGAME_FTUE_SAVE_STATE.Diamond_Click, InputDevices.Mouse)]   // the marks at the picture's edge
    public void Whatever_was_pressed_the_battle_can_be_won_and_its_lesson_learnt(
        string mission, eINGAME_FTUE_SAVE_STATE lesson, InputDevices controls)
    {
        GameAssemblies.RegisterTemplates();
        using var game = new Game(1);
        game.Window.Set(1280, 720);
        game.Scenes.Sources.Add(MissionScene.Find);
        MissionStart.Play(mission);
        new MonkeyTester(1).Play(game, 30);
        var player = AutoPlayer.AddToGame(device: controls);
        Assert.True(game.RunUntil(() => player.Report != null, 400));
        Assert.Equal(nameof(MissionState.Completed), player.Report!.EndState);
        Assert.True(PersistentDataManager.IsInGameFTUETutorialStateFinished(lesson));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Challenge_T1_C1", eINGAME_FTUE_SAVE_STATE.First_Mission, eINGAME_STATE.First_DragToAim)]
    [InlineData("Challenge_T1_C3", eINGAME_FTUE_SAVE_STATE.Diamond_Click, eINGAME_STATE.None)]
    public void A_player_who_is_cut_off_hears_the_first_lessons_again_and_later_ones_once(
        string mission, eINGAME_FTUE_SAVE_STATE lesson, eINGAME_STATE heardThen)
    {
        const float LessonTimeout = 60;
        const float HearingTimeout = 36;
        using var player = new NewPlayer();
        Begin();
        Assert.True(player.Game.RunUntil(() => PersistentDataManager.IsInGameFTUETutorialStateFinished(lesson), LessonTimeout));
        player.CrashAndRestart();
        Begin();
        player.Game.RunUntil(() => GetLesson() != eINGAME_STATE.None, HearingTimeout);
        Assert.Equal(heardThen, GetLesson());

        static eINGAME_STATE GetLesson() => InGameFtueManager.self?.Step ?? eINGAME_STATE.None;

        void Begin()
        {
            GameAssemblies.RegisterTemplates();
            player.Game.Scenes.Sources.Add(MissionScene.Find);
            MissionStart.Play(mission);
            AutoPlayer.AddToGame();
        }
    }
}
