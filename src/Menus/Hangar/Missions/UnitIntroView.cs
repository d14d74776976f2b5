namespace Kestrova;

static class UnitIntroView
{
    /// <summary>Introduces a unit that is new in a mission: its picture, and two lines beside it with the mark that it carries in the battle.</summary>
    public static void Introduction(this SceneObject o, GameUnitIntroData introduction, MissionStaticData mission)
    {
        var side = GetSide(introduction.PK == ZombieType.SURVIVORS, mission.missionMode == GameMode.StoryMode);
        var row = o.Row(14).Named("Introduction").Pad(12, 8, 12, 8);
        row.Add<Plate>(p => { p.Kind = PlateKind.Field; p.Colour = UnitMark.ColourOf(side); });
        row.Box("Picture").Size(108, 72).Add<Image>(i =>
            {
                i.Picture = GameUnitIntroController.GetImage(introduction);
                i.Fit = Fit.Cover;
                i.Radius = 3;
            });
        var lines = row.Column(gap: 0).Grow();
        var name = lines.Row(8);
        name.UnitMark(side, 8);
        name.Text(introduction.firstLineKey, Font.Label with { Weight = Weight.SemiBold }, UnitMark.ColourOf(side));
        lines.Paragraph(introduction.secondLineKey).Font = Font.Small;
    }

    static UnitSide GetSide(bool areSurvivors, bool isStory)
    {
        if (areSurvivors)
            return isStory ? UnitSide.Civilian : UnitSide.Friend;

        return isStory ? UnitSide.Infected : UnitSide.Enemy;
    }
}
