namespace Kestrova;

/// <summary>What an event pays, from the best standing down, with a mark on what the player gets if it ends now.</summary>
static class PrizeList
{
    public static void Build(SceneObject list, EventData liveEvent)
    {
        RwdData? better = null;
        foreach (var prize in liveEvent.rankRewards)
        {
            var standing = EventTexts.FormatCondition(prize, better);
            var row = list.EmptyButton(standing).Height(76);
            row.CatchesPointer = false;
            row.IsChosen = prize == liveEvent.Prize;
            var line = row.Owner.Row(16).Fill().Pad(20, 0);
            line.Text(standing, Font.Emphasis, row.IsChosen ? Look.PrimaryText : Look.SecondaryText).Grow();
            if (row.IsChosen)
                line.YouTag();

            line.Rewards(prize.rewards);
            better = prize;
        }
    }
}
