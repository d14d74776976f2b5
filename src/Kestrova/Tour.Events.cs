namespace Kestrova;

/// <summary>The part of the tour through the live events, from the home screen to the place on the board.</summary>
partial class Tour
{
    public void WalkEvents()
    {
        WaitFor(() => EventManager.bIsInitialized, "the events");
        GoHome();
        MessageManagerScript.ForceRefreshNewsFeed();   // the event's card is the first
        TakePicture("home-with-event");
        game.Click("Label_Events");
        TakePictureOf("events", D_Panel_LiveEventScreen.Name);
        TakePicture("events-later", after: 4);
        game.Press(Key.P);
        TakePictureOf("prizes", D_Panel_RewardScreen.Name);
        game.Press(Key.Escape);
        Run(1);
        game.Press(Key.B);
        TakePictureOf("season", D_Panel_LeaderBoard.Name);
        game.Press(Key.Escape);
        WaitFor(D_Panel_LiveEventScreen.Name);
        Run(1);
        game.Click("Info");
        TakePictureOf("event-briefing", "StoryPopUp_UGUI");
        game.Press(Key.Escape);
        Run(1);
        game.Hover("Event_YourPlace");   // back to the event that runs
        game.Press(Key.Enter);
        Run(1);
        if (Q_StateManager.activeScreen != null && Scene.Find(o => o.Name == D_Panel_EventCriteriaPopup.Name) != null)
        {
            TakePicture("event-needs");
            game.Press(Key.Enter);
            Run(1);
            game.Press(Key.Enter);
        }

        if (Scene.Find(o => o.Name == D_Panel_SimpleOk.Name) == null)
            FlyEvent();
        else
        {
            TakePicture("event-entry-closed");   // half an hour before the event ends
            game.Press(Key.Enter);
        }

        Run(3);
        game.Click("Event_YourPlace");
        TakePictureOf("board", D_Panel_LeaderBoard.Name);
        TakePicture("board-later", after: 3);
    }

    void FlyEvent()
    {
        TakePictureOf("event-entry", EventEntryPopup.Name);
        game.Press(Key.Enter);
        TakePictureOf("event-first-briefing", "StoryPopUp_UGUI");
        game.Press(Key.Enter);
        WaitFor(() => MissionManagerScript.Instance != null, "the event's mission");
        AutoPlayer.AddToGame();
        TakePicture("event-flight", after: 30);
        WaitFor(() => Scene.Find(o => o.Name == CanvasHUDResultsMain.Name) != null, "the end of the event's mission", MaxMissionDuration);
        Run(16);
        TakePicture("event-results");
        game.Press(Key.Enter);
        TakePictureOf("events-flown", D_Panel_LiveEventScreen.Name);
    }
}
