namespace Kestrova;

static class UnitIntroView
{
    /// Who is new in a mission: a picture, and two lines beside it.
    public static void Introduction(this SceneObject o, GameUnitIntroData introduction)
    {
        var isCivilian = introduction.PK == ZombieType.SURVIVORS;
        var row = o.Row(16).Named("Introduction");
        row.Box("Picture").Size(132, 88).Add<Image>(i =>
            (i.Picture, i.Fit) = (GameUnitIntroController.GetImage(introduction), Fit.Cover));
        var lines = row.Column(4).Grow();
        lines.Fact(isCivilian ? "civilian" : "zombie", introduction.firstLineKey, isCivilian ? Look.Civilian : Look.Infected,
            colour: isCivilian ? Look.Civilian : Look.Infected);
        lines.Paragraph(introduction.secondLineKey);
    }
}
