/*
 * Checks containers that arrange or move their children: a carousel that snaps to a card, a tab
 * panel, a pager with two buttons and a named grid. The tests build real rows of boxes, drag or
 * click as a player would, and compare the reported indices and the places where the children end
 * up.
 */
namespace Kestrova.Tests;

public class ListTests
{
    /// <summary>
    /// There is no gap, so the centres of neighbouring cards are exactly itemWidth apart.
    /// </summary>
    static SceneObject CreateCarousel(float width, int itemCount, float itemWidth)
    {
        var row = new SceneObject("screen").Screen().Box("Frame").Size(width, 200).Carousel(gap: 0);
        for (var i = 0; i < itemCount; i++)
            row.Box($"{i}").Size(itemWidth, 200);

        return row;
    }

    [Fact]
    public void A_drag_brings_the_next_item_to_the_middle()
    {
        using var game = new Game();
        var row = CreateCarousel(1000, 4, 600);
        var control = row.Scroll().Owner.Add<ScrollControler>();
        var seen = new List<int>();
        // Subscribed before Setup because seen starts with a 0 that no drag has caused.
        control.OnCenterIndex += seen.Add;
        control.Setup();
        game.Run(1);
        // A drag of 150 is just a quarter of a card's width of 600, yet it moves on by a whole
        // card. Its direction decides, not which card is nearest.
        foreach (var distance in new[] { -150, -150, 150 })
        {
            game.Drag(new(950, 540), new(950 + distance, 540));
            game.Run(1);
        }

        Assert.Equal([0, 1, 2, 1], seen);
        Assert.Equal(0, row.Children[1].Get<Rectangle>()!.OffsetFromCentre.X, 1f);

        control.SnapToHorzontailInTime(row.Children[2], 0.1f);
        game.Run(1);
        Assert.Equal(2, seen[^1]);
        control.m_OffSetX = 900;   // the width that the row always covers
        game.Drag(new(500, 540), new(1900, 540), frames: 20);   // beyond the first card
        game.Run(1);
        Assert.Equal(0, seen[^1]);
        Assert.Equal(0, row.Children[0].Get<Rectangle>()!.OffsetFromCentre.X, 1f);
    }

    /// <summary>
    /// The frame is 1040 wide. Cards of 980 leave 60 free, so scrolling is off and the row is
    /// centred. Cards of 1000 leave 40, so they scroll and start at the left edge: (1000 - 1040) /
    /// 2 = -20.
    /// </summary>
    [Theory]
    [InlineData(980, false, 0)]
    [InlineData(1000, true, -20)]
    public void Cards_that_fit_stand_in_the_middle_and_others_scroll(float totalWidth, bool scrolls, float middle)
    {
        using var game = new Game();
        var row = CreateCarousel(1040, 2, totalWidth / 2);   // cards fit if they leave 50 free
        row.Scroll().Owner.Add<UITabPanel>(tab => tab.m_scrollRect = row.Scroll()).UpdateCard();
        game.Run(0.2f);
        Assert.Equal(scrolls, row.Scroll().On);
        Assert.Equal(middle, row.Get<Rectangle>()!.OffsetFromCentre.X);
    }

    [Fact]
    public void Two_buttons_page_between_the_first_and_the_last()
    {
        using var game = new Game();
        var screen = new SceneObject("screen").Screen();
        var pages = screen.Box("Pages").Size(500, 300);
        Array.ForEach([1, 2, 3], page => pages.Box($"{page}"));
        screen.Add<UISnap>(snap =>
        {
            snap.m_ParrentObj = screen;
            snap.Container = pages;
            snap.PrevButton = screen.Button("Back").Left(0);
            snap.NextButton = screen.Button("Next").Right(0);
        });
        game.Step();
        var shownPages = new List<int>();
        UISnap.OnMoveNextScreen.Add(shownPages.Add);
        UISnap.OnDistributePages.Raise(screen);
        // Back on the first page and the third Next on the last do nothing and report nothing, so
        // five clicks give three moves: to 1, to 2 and back to 1.
        foreach (var button in new[] { "Back", "Next", "Next", "Next", "Back" })
            game.Click(button);

        Assert.Equal([1, 2, 1], shownPages);
        // The pages were made without a size; distributing them gave them that of their container.
        Assert.Equal(new(500, 300), pages.Children[2].Get<Rectangle>()!.Size);
    }

    [Fact]
    public void A_grid_places_its_children_by_name()
    {
        using var game = new Game();
        var grid = new SceneObject("grid");
        // Created out of order, so that the places can only come from the names. With three to a
        // row and 100 between them, "d" has index 3 and goes to column 0 of row 1, at (0, 100).
        foreach (var name in "gbadcfe")
            grid.Child($"{name}");

        grid.Add<Q_Grid>(g => { g.MaxObjects = 3; g.RepositionNow = true; });
        game.Step();
        game.Step();
        Assert.Equal([(0, 0), (100, 0), (200, 0), (0, 100), (100, 100), (200, 100), (0, 200)],
            "abcdefg".Select(name => grid.Find($"{name}")!.LocalPosition).Select(position => ((int)position.X, (int)position.Y)));
    }
}
