/*
 * Checks how canvas texts turn out after layout: where their words stand, how they wrap, shrink or
 * get cut, and how they follow the language. The layout tests each build a small tree under a
 * SceneObject in a Game of their own, call Step, and then read Rect, Block or ShownText. Changes
 * to a text, a width or the translator are followed by another Step before their effect is read.
 * The colour test needs no Game, as it calls Look.ParseColour directly.
 */
namespace Engine.Tests;

public class CanvasTextTests
{
    /// <summary>
    /// Serves as the second translation of Label_Target; the language test needs its width to
    /// differ from that of the English word.
    /// </summary>
    const string Arabic = "الهدف";

    /// <summary>Clicks along the line from the left, which shows the order in which its words stand.</summary>
    [Theory]
    [InlineData("<link=a>one</link> <link=b>two</link>", "a b")]
    [InlineData("<link=a>الهدف</link> <link=b>الأول</link>", "b a")]
    [InlineData("<link=a>الهدف</link> <link=b>AGM</link> <link=c>12</link>", "b c a")]
    [InlineData("<link=a>Target</link> <link=b>الهدف</link> <link=c>الأول</link> <link=d>ready</link>", "a c b d")]
    public void Links_are_where_their_words_are(string text, string fromLeft)
    {
        using var game = new Game();
        var line = new SceneObject("Screen").Screen().Text(text).At(100, 100);
        var found = new List<string>();
        line.CatchesPointer = true;
        line.LinkClicked = found.Add;
        game.Step();
        // Clicks every 6 units from 2 units inside the left edge. The loop ends at the laid-out
        // width, so the Step above has to come first.
        for (var x = 102f; x < 100 + line.Rect.Size.X; x += 6)
            game.ClickAt(new(x, 100 + line.Rect.Size.Y / 2));

        // Repeated hits on one word collapse, so a a b b gives "a b". A name that returns later is
        // kept, so a a b a would give "a b a" and fail.
        Assert.Equal(fromLeft, string.Join(' ', found.Where((name, i) => i == 0 || name != found[i - 1])));
    }

    /// <summary>
    /// The expected numbers hold opacity in the highest byte, then red, green and blue. Short forms
    /// double each digit: #F808 is FF, 88, 00 and opacity 88, hence 0x88FF8800. Text that is no
    /// colour gives null.
    /// </summary>
    [Theory]
    [InlineData("#FFB23E", 0xFFFFB23E)]
    [InlineData("#FFB23E80", 0x80FFB23E)]   // opacity comes last
    [InlineData("#F808", 0x88FF8800)]
    [InlineData("", null)]
    [InlineData("amber", null)]
    public void Colours_are_read_as_on_web_pages(string text, uint? colour) =>
        Assert.Equal(colour, (uint?)Look.ParseColour(text));

    /// <summary>
    /// Width is measured in font sizes, at 0.25 to 0.8 per letter. For "&lt;b&gt;Ace&lt;/b&gt;"
    /// that asks for at least 2.5, while three letters may reach only 2.4, so tags that were obeyed
    /// instead of shown would fail.
    /// </summary>
    [Theory]
    [InlineData("Ace", 3)]
    [InlineData("<3<3", 4)]
    [InlineData("<b>Ace</b>", 10)]
    [InlineData("<link=a>", 8)]
    [InlineData("<lt><>", 6)]
    public void What_players_type_is_shown_letter_by_letter(string typed, int letters)
    {
        using var game = new Game();
        game.Canvases.Translate = key => key == typed ? "" : null;   // what players type is never taken for a key
        var text = new SceneObject("Screen").Screen().Text(Markup.Escape(typed));
        game.Step();
        Assert.InRange(text.Rect.Size.X / text.Font.Size, letters * 0.25f, letters * 0.8f);
    }

    [Theory]
    [InlineData("Hold the crossing until the column is over the river", 300, true, 2, false)]
    [InlineData("Hold the crossing until the column is over the river", 300, false, 1, true)]
    [InlineData("Hold the crossing", 165, false, 1, false)]                       // fits after it was made a little smaller
    [InlineData("12 345 678 901", 60, false, 1, false)]                           // numbers are never cut
    [InlineData("渡河地点を守れ渡河地点を守れ", 170, true, 2, false)]                 // can break anywhere, as it has no spaces
    [InlineData("Donaudampfschifffahrtsgesellschaft", 200, true, 2, false)]
    public void Long_texts_wrap_then_shrink_then_end_early(string words, float width, bool wraps, int lines, bool isCut)
    {
        using var game = new Game();
        var text = new SceneObject("Screen").Screen().Text(words).At(0, 0).Width(width);
        text.Wraps = wraps;
        game.Step();
        Assert.Equal(lines, text.Block.Lines);
        Assert.Equal(isCut, text.Block.IsCut);
        // The lower bound catches a text that fits only because nothing of it is left; the half
        // unit above the width allows for rounding.
        Assert.InRange(text.Block.Size.X, 1, width + 0.5f);
    }

    [Theory]
    [InlineData("Repair", 145, 1)]              // fits without its key
    [InlineData("Watch the ad", 145, 2)]
    [InlineData("Réparer Corvid ?", 145, 2)]    // the question mark isn't separated from its word
    public void Buttons_keep_their_words_beside_others_that_are_too_long(string label, float room, int lines)
    {
        using var game = new Game();
        var row = new SceneObject("Screen").Screen().Row(0).At(0, 0).Size(room, 68);
        var words = row.Text("Hold the crossing until the column is over the river");
        var button = row.Button(label, "repair", key: Key.Enter);
        game.Step();
        Assert.Equal(lines, button.Block.Lines);
        Assert.False(button.Block.IsCut);
        // The line count alone would also be met by a label split inside a word, so that is ruled
        // out separately.
        Assert.False(button.Block.BreaksWord);
        Assert.True(words.Rect.Size.X + button.Rect.Size.X <= room + 0.5f);
    }

    [Fact]
    public void A_price_keeps_its_digits_beside_words_that_are_too_long()
    {
        using var game = new Game();
        var row = new SceneObject("Screen").Screen().Row().At(0, 0).Width(240);
        row.Text("Hold the crossing until the column is over").Grow();
        var price = row.IconAmount("cash", "20,000");
        game.Step();
        var squeezedWidth = price.Rect.Size.X;
        row.Width(900);
        game.Step();
        // Compared without tolerance: had the amount shrunk at all in the row of 240, it would be
        // wider in the row of 900.
        Assert.Equal(price.Rect.Size.X, squeezedWidth);
    }

    [Fact]
    public void Screens_follow_the_language_and_running_numbers_keep_their_width()
    {
        using var game = new Game();
        var row = new SceneObject("Screen").Screen().Row().At(0, 0);
        var label = row.Text("Label_Target");
        var number = row.Text("111");
        var resizeCount = 0;
        number.Rect.Resized = () => resizeCount++;
        game.Canvases.Translate = key => key == "Label_Target" ? "Target" : null;
        game.Step();
        var english = label.Rect.Size.X;
        game.Canvases.Translate = key => key == "Label_Target" ? Arabic : null;
        game.Step();
        Assert.Equal(Arabic, label.ShownText);
        Assert.NotEqual(english, label.Rect.Size.X);

        // The steps above may have resized the number as well, so counting starts afresh here.
        resizeCount = 0;
        // As many digits as "111", so the width has to stay although the digits differ; "1 000" is
        // longer and must resize exactly once.
        number.Value = "888";
        game.Step();
        Assert.Equal(0, resizeCount);
        number.Value = "1 000";
        game.Step();
        Assert.Equal(1, resizeCount);
    }

    [Fact]
    public void Words_beside_something_small_are_whole()
    {
        using var game = new Game();
        var words = new SceneObject("Page").Screen().Box("Target").Size(40, 40).Text("Locked");
        var rectangle = words.Get<Rectangle>()!;
        // AnchorMin becomes (1, 0), which together with Left places the words beside the box, so
        // its width of 40 must not cut them.
        rectangle.AnchorMin = Vector2.UnitX;
        rectangle.Left = 8;
        game.Step();
        Assert.False(words.Block.IsCut);
    }
}
