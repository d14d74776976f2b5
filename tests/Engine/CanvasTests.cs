/*
 * Builds small screens in code, feeds a Game with mouse, key, wheel and text events, and checks
 * which controls react. Posted events wait until Step or Run takes a frame, so those posted
 * between two such calls arrive together. Many tests turn clicks into a text by RecordClicks; it
 * grows with each click, so later checks repeat the earlier names. The times passed to Run matter,
 * since a press shortly after a click or a new popup may be ignored.
 */
namespace Engine.Tests;

public class CanvasTests
{
    /// <summary>A finished screen, as all are written: what it does above, how it is built below.</summary>
    sealed class Repair : Component
    {
        Text state = null!;
        Button repair = null!;

        void RepairDrone()
        {
            state.Value = "Ready for the next flight";
            repair.Usable = false;
        }

        /// <summary>
        /// The controls are created first and then kept in the component's fields, so that
        /// RepairDrone can change them later. The fields are null until this function has run.
        /// </summary>
        public static readonly Template View = new("CanvasRepair", o =>
        {
            var screen = o.Add<Repair>();
            o.Screen();

            var panel = o.Panel("Repair", "DZ1 Linnet").Right(48).Top(120).Width(528);
            screen.state = panel.Paragraph("The left wing is torn. Repair it before the next flight.").Named("State");
            screen.repair = panel.Button("Repair now", "repair", ButtonKind.Main, Key.Enter);
            screen.repair.IconAndAmount = ("cash", "900");
            screen.repair.Clicked += screen.RepairDrone;
            panel.Button("Not now", kind: ButtonKind.Quiet, key: Key.Escape).Clicked += o.Destroy;
        });
    }

    [Theory, InlineData("en", true), InlineData("ar", true), InlineData("en", false)]
    public void A_screen_is_used_with_the_mouse_and_left_with_the_keyboard(string language, bool isSeen)
    {
        using var game = new Game { Drawing = { IsRenderingEnabled = isSeen } };
        game.Canvases.Language = language;
        var screen = Repair.View.New();
        game.Step();
        game.ClickAt(Vector2.One);   // beside the panel
        game.Step();
        var repair = game.FindControl("Repair now").Rect;
        foreach (var inputEvent in new[] { InputEvent.Move(repair.ToWindow(repair.Size / 2)), InputEvent.Press(Key.MouseLeft), InputEvent.Release(Key.MouseLeft) })
            game.Input.Post(inputEvent);   // a quick hand needs one frame

        game.Run(0.1f);
        Assert.Equal("Ready for the next flight", screen.FindDeep("State")!.Get<Text>()!.Value);
        Assert.True(Pointer.IsOverCanvas);
        // Right(48) is mirrored in Arabic, so the clicked button lies in the left half there.
        Assert.Equal(language == "ar", Pointer.Position.X < Screen.Width / 2f);
        game.Press(Key.Escape);
        Assert.Null(screen.NullIfDestroyed());
        Assert.Empty(game.Errors);
    }

    /// <summary>Records the clicks on these controls. The function that it returns tells their names so far.</summary>
    static Func<string> RecordClicks(params IEnumerable<Control> controls)
    {
        // The handlers and the returned function share this variable. Handlers are added, so a
        // test that sets Clicked with = has to do so before it calls this, or the recording is
        // lost.
        var clicked = "";
        foreach (var control in controls)
            control.Clicked += () => clicked += control.Owner.Name + " ";

        return () => clicked.TrimEnd();
    }

    [Fact]
    public void A_menu_can_be_walked_with_the_keyboard_alone()
    {
        using var game = new Game();
        var menu = new SceneObject("Menu").Screen();
        var grid = menu.Grid(200, 64, columns: 2).At(100, 100);
        var cells = "ABCD".Select(name => grid.Button(name.ToString())).ToArray();
        var volume = menu.Slider("Volume", 0.5f).At(100, 400);
        var read = RecordClicks(cells);
        game.Step();

        // The first Down puts the focus on A in the grid A B / C D. Right goes to B, Down to D and
        // Tab to the slider, where Right raises the value instead of moving on.
        foreach (var key in new[] { Key.Down, Key.Enter, Key.Right, Key.Enter, Key.Down, Key.Space, Key.Tab, Key.Right })
            game.Press(key);

        Assert.Equal("A B D", read());
        Assert.True(volume.IsFocused && volume.Value > 0.5f);

        cells[1].Usable = false;
        // B can't be used now: from D, Up passes over it and reaches A.
        foreach (var key in new[] { Key.Up, Key.Right, Key.Up, Key.Enter })
            game.Press(key);

        Assert.Equal("A B D A", read());

        // A question takes the focus and gives it back.
        var popup = new SceneObject("Question").Popup("Leave?");
        // Stay isn't recorded and removes the whole popup, so the first Enter adds nothing to the
        // list, and the second clicks A, which has the focus again.
        popup.Answers().Button("Stay", kind: ButtonKind.Main).Clicked += popup.Parent!.Destroy;
        game.Press(Key.Down);
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.Equal("A B D A A", read());

        // After a tab was changed by its own key, the arrows go on from there.
        grid.Add<RadioGroup>();
        cells[3].Key = Key.Digit4;
        game.Press(Key.Digit4);
        Assert.True(cells[3].IsFocused);
    }

    [Fact]
    public void Enter_does_what_a_new_screen_offers_until_the_player_moves_on()
    {
        using var game = new Game();
        var header = new SceneObject("Header").Fill().Add<Canvas>(c => c.Order = 1).Owner;
        var back = header.Button("Back").At(20, 20);
        var home = new SceneObject("Home").Screen();
        var row = home.Button("Row").At(20, 200);
        var fly = home.Button("Fly", kind: ButtonKind.Main).At(20, 300);
        var read = RecordClicks(back, row, fly);
        game.Step();
        // Enter is both Fly's own key and the key for whatever has the focus. WorkingKey tells
        // whether it reaches Fly now: once the focus has gone up to Row, it is None.
        fly.Key = Key.Enter;
        game.Press(Key.Down);
        game.Press(Key.Enter);
        Assert.Equal(Key.Enter, fly.WorkingKey);
        game.Press(Key.Up);
        Assert.Equal(Key.None, fly.WorkingKey);
        game.Press(Key.Up);
        game.Press(Key.Enter);
        Assert.Equal("Fly Back", read());

        // The main button gets the focus even if it comes late, but a button that takes gold never does.
        home.Destroy();
        var hangar = new SceneObject("Hangar").Screen();
        // This button is made first and lies above Slot, yet its amount in gold keeps it from
        // getting the focus by itself.
        hangar.Button("All levels").At(20, 100).IconAndAmount = ("gold", "378");
        var slot = hangar.Button("Slot").At(20, 200);
        game.Run(0.1f);
        Assert.True(slot.IsFocused);
        hangar.Add<RadioGroup>().Chosen = 1;   // chosen by the screen, so the focus stays
        var panel = hangar.Box("Weapon");
        var upgrade = panel.Button("Upgrade", kind: ButtonKind.Main).At(20, 300);
        game.Run(0.1f);
        Assert.True(upgrade.IsFocused);

        // Another panel replaces the one that had the focus.
        game.Press(Key.Up);
        game.Press(Key.Down);
        panel.Active = false;
        hangar.Button("All levels").At(20, 300).IconAndAmount = ("gold", "99");
        game.Run(0.1f);
        Assert.True(slot.IsFocused);
    }

    [Fact]
    public void Enter_leaves_a_screen_only_after_the_player_has_moved_to_the_way_out()
    {
        using var game = new Game();
        var home = new SceneObject("Home").Screen();
        home.Button("Play").At(20, 20);
        game.Step();
        game.Press(Key.Tab);
        home.Destroy();
        var search = new SceneObject("Search").Screen();
        var leave = search.Button("Leave").At(20, 300);
        leave.NeverTakesFocusFirst = true;
        var extend = search.Button("More time").At(20, 20);
        var read = RecordClicks(leave, extend);
        game.Run(0.1f);
        game.Press(Key.Enter);
        game.Press(Key.Tab);
        game.Press(Key.Up);
        game.Press(Key.Space);
        // With More time gone, only Leave is left, but the focus doesn't go there by itself, so
        // Enter does nothing until Down has chosen it.
        extend.Owner.Destroy();
        game.Run(0.1f);
        game.Press(Key.Enter);
        Assert.Equal("More time", read());

        game.Press(Key.Down);
        game.Press(Key.Enter);
        Assert.Equal("More time Leave", read());
    }

    [Fact]
    public void Escape_leaves_a_text_field_then_the_screen()
    {
        using var game = new Game();
        var screen = new SceneObject("Friends").Screen();
        screen.Input("Code").At(20, 20);
        var read = RecordClicks(screen.Button("Back", key: Key.Escape).At(20, 300));
        game.Step();
        // Tab enters the field, so the first Escape only ends the typing; Back, which has the same
        // key, gets the second.
        game.Press(Key.Tab);
        Assert.True(game.Canvases.IsTyping);
        game.Press(Key.Escape);
        game.Run(0.1f);
        Assert.Equal("", read());

        game.Press(Key.Escape);
        Assert.Equal("Back", read());
    }

    [Fact]
    public void Long_texts_are_read_with_the_keyboard()
    {
        using var game = new Game();
        var popup = new SceneObject("Terms").Popup("Terms of service");
        var text = popup.Box("Text").Size(600, 300).List();
        text.Paragraph(string.Join(' ', Enumerable.Repeat("The drone belongs to its maker.", 200)));
        popup.Answers().Button("Close");
        game.Step();

        var scroll = text.Scroll();
        // Each key comes with the range in which the offset must end after a second of scrolling.
        // PageDown goes on by the list's height of 300 and PageUp back to exactly 0; Up and Down
        // need only stay within wide limits.
        foreach (var (key, from, to) in new[] { (Key.PageDown, 299f, 301f), (Key.Up, 0, 301), (Key.PageUp, 0, 0), (Key.Down, 1, 200) })
        {
            game.Press(key);
            game.Run(1);
            Assert.InRange(scroll.Offset.Y, from, to);
        }
    }

    [Fact]
    public void A_popup_keeps_the_screen_behind_it_from_being_used()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        var behind = screen.Button("Behind", key: Key.B).At(20, 20);
        var guide = screen.Button("Guide").At(20, 120);
        var answers = new SceneObject("Question").Popup("Leave?").Answers();
        var read = RecordClicks(behind, guide, answers.Button("Stay", key: Key.Escape), answers.Button("Leave", kind: ButtonKind.Main));
        game.Run(0.5f);

        Assert.Throws<InvalidOperationException>(() => game.Click("Behind"));
        game.ClickAt(new(40, 40));
        // B belongs to the screen behind and does nothing. The first Tab ends at Leave, the main
        // answer, the second at Stay, and Escape is Stay's own key. The answers don't close the
        // popup, so it is there for the whole row of keys.
        foreach (var key in new[] { Key.B, Key.Tab, Key.Enter, Key.Tab, Key.Enter, Key.Escape })
            game.Press(key);

        Assert.Equal("Leave Stay Stay", read());

        // A lesson moves one control to a canvas in front of all others; its place on the screen stays.
        var position = guide.Rect.ToWindow(default);
        guide.Owner.Add<Canvas>(c => c.Layer = 1);
        game.Step();
        game.Click("Guide");
        Assert.Equal("Leave Stay Stay Guide", read());
        Assert.Equal(position, guide.Rect.ToWindow(default));
    }

    [Fact]
    public void A_press_does_nothing_that_it_was_not_meant_for()
    {
        using var game = new Game();
        var screen = new SceneObject("Shop").Screen();
        var kit = screen.Button("Kit", key: Key.K).At(20, 20);
        var guide = screen.Button("Guide", key: Key.G).At(20, 120);
        var read = RecordClicks(kit, guide);
        kit.IconAndAmount = ("cash", "1,100");
        game.Run(1);

        void Hit(Key key)
        {
            game.Input.Post(InputEvent.Press(key));
            game.Input.Post(InputEvent.Release(key));
            game.Run(0.1f);
        }

        game.MoveTo(new(40, 40));
        // Only the first hit counts: the other three follow within 0.3 s of the click, and even
        // Guide's key does nothing then.
        foreach (var key in new[] { Key.MouseLeft, Key.MouseLeft, Key.K, Key.G })
            Hit(key);

        Assert.Equal("Kit", read());
        game.Run(0.5f);
        // Both inputs mean Kit, yet each pair gives one click, so the list grows by two here.
        foreach (var hands in new[] { new[] { Key.MouseLeft, Key.K }, [Key.K, Key.MouseLeft] })   // two inputs held at once, in either order
        {
            foreach (var key in hands)
                game.Input.Post(InputEvent.Press(key));

            if (hands[0] == Key.K)
                game.Step();   // the mouse button is still held

            foreach (var key in hands)
                game.Input.Post(InputEvent.Release(key));

            game.Run(0.6f);
        }

        // A popup ignores a key that is pressed as it opens, unless the player has just opened it with a key.
        var news = new SceneObject("News").Popup("News");
        // Setting Clicked leaves Later unrecorded. G also belongs to Guide behind the popup, so a
        // G that got through would show in the list.
        news.Button("Later", key: Key.G).Clicked = () =>
        {
            news.Parent!.Destroy();
            new SceneObject("Sure").Popup("Sure?").Button("Yes", key: Key.Y).Clicked = guide.Click;
        };
        // This G comes as News opens and is ignored. After 0.5 s G works and opens Sure, which
        // takes Y just 0.1 s later, since a key opened it. Yes then clicks Guide by code, hence
        // the last name.
        Hit(Key.G);
        Assert.NotNull(news.NullIfDestroyed());
        game.Run(0.5f);
        Hit(Key.G);
        Hit(Key.Y);
        Assert.Equal("Kit Kit Kit Guide", read());
    }

    [Theory, InlineData(Key.Enter), InlineData(Key.MouseLeft)]
    public void A_press_that_closes_a_popup_does_nothing_behind_it_when_it_is_quickly_repeated(Key key)
    {
        using var game = new Game();
        var music = new SceneObject("Settings").Screen().Button("Music").Fill();
        var popup = new SceneObject("Reward");
        var take = popup.Popup("Connected").Button("Take");
        take.Clicked = popup.Destroy;
        var read = RecordClicks(music, take);
        game.Run(1);
        game.MoveTo(take.Rect.ToWindow(take.Rect.Size / 2));
        game.Press(Key.Tab);

        // The presses come at 0, 0.3 and 0.9 s. The first takes the reward, the second is ignored
        // as a repetition, and the third is late enough to reach Music.
        foreach (var pause in new[] { 0.2f, 0.5f, 0 })
        {
            game.Input.Post(InputEvent.Press(key));
            game.Input.Post(InputEvent.Release(key));
            game.Run(0.1f + pause);
        }

        Assert.Equal("Take Music", read());
    }

    /// <summary>
    /// Down and Tab move the focus from Music to Sound, so Enter clicks Sound. S clicks Sound
    /// itself and leaves the focus, so Enter clicks Music.
    /// </summary>
    [Theory, InlineData(Key.Down, "Take Sound"), InlineData(Key.Tab, "Take Sound"), InlineData(Key.S, "Take Sound Music")]
    public void Enter_works_at_once_after_a_popup_when_another_key_comes_before_it(Key key, string clicks)
    {
        using var game = new Game();
        var settings = new SceneObject("Settings").Screen();
        var music = settings.Button("Music").At(20, 20);
        var sound = settings.Button("Sound", key: Key.S).At(20, 120);
        var popup = new SceneObject("Reward");
        var take = popup.Popup("Connected").Button("Take");
        take.Clicked = popup.Destroy;
        var read = RecordClicks(music, sound, take);
        game.Run(1);
        game.Press(Key.Tab);

        // The second Enter comes 0.1 s after the first and is ignored. The other key ends that, so
        // the last Enter works though it comes only 0.2 s after the ignored one.
        foreach (var each in new[] { Key.Enter, Key.Enter, key, Key.Enter })
        {
            game.Input.Post(InputEvent.Press(each));
            game.Input.Post(InputEvent.Release(each));
            game.Run(0.1f);
        }

        Assert.Equal(clicks, read());
    }

    [Fact]
    public void Groups_fade_lock_and_let_through()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        var below = screen.Button("Below").Fill();
        var group = screen.Box("Group").Fill().Add<CanvasGroup>();
        var read = RecordClicks(below, group.Owner.Button("Above").Fill());

        // In turn: Above is clicked; a locked group still stops the pointer, so nothing is; a
        // group that doesn't receive the pointer lets it through to Below; and so does one with
        // alpha 0, though it is usable.
        foreach (var (alpha, usable, receivesPointer) in new[] { (1f, true, true), (1, false, true), (1, true, false), (0, true, true) })
        {
            group.Alpha = alpha;
            group.Usable = usable;
            group.ReceivesPointer = receivesPointer;
            game.Step();
            game.ClickAt(new(500, 500));
        }

        Assert.Equal("Above Below Below", read());
    }

    [Fact]
    public void A_list_is_dragged_thrown_wheeled_and_followed()
    {
        using var game = new Game();
        var list = new SceneObject("Screen").Screen().Box("Place").At(100, 100).Size(400, 300).List();
        var rows = Enumerable.Range(0, 30).Select(i => list.Button($"Row {i}")).ToArray();
        var scroll = list.Scroll();
        var read = RecordClicks(rows);
        // Row 0 is scrolled out of view when A is pressed, and its key must not work while it
        // can't be seen.
        rows[0].Key = Key.A;
        game.Step();

        game.Drag(new(300, 380), new(300, 180));
        var offsetAtRelease = scroll.Offset.Y;
        Assert.InRange(offsetAtRelease, 200, 250);
        game.Run(1);
        Assert.True(scroll.Offset.Y > offsetAtRelease + 50, "it goes on when thrown");
        game.Press(Key.A);
        Assert.Equal("", read());   // neither dragging nor the key of a hidden row clicks

        // Click first scrolls the row into view; for the last one that is the end of the list.
        game.Click("Row 29");
        Assert.Equal("Row 29", read());
        Assert.Equal(scroll.MaxOffset.Y, scroll.Offset.Y);
        game.Input.Post(new(InputKind.Wheel, Wheel: 1));
        game.Run(1);
        Assert.Equal(scroll.MaxOffset.Y - 120, scroll.Offset.Y, 1f);
        scroll.On = false;
        game.Drag(new(300, 180), new(300, 380));
        Assert.Equal(scroll.MaxOffset.Y - 120, scroll.Offset.Y, 1f);
    }

    /// <summary>
    /// The cards are as wide as the view, 200. The wheel's turn is rounded to whole cards: 0.3
    /// springs back to 0, 0.7 goes on to 1.
    /// </summary>
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(-2, 2)]
    [InlineData(-0.3f, 0)]
    [InlineData(-0.7f, 1)]
    public void The_wheel_goes_from_card_to_card(float wheel, int card)
    {
        using var game = new Game();
        var row = new SceneObject("Screen").Screen().Box("Place").At(100, 100).Size(200, 300).Carousel(gap: 0, snaps: true);
        for (var i = 0; i < 5; i++)
            row.Button($"{i}").Size(200, 300);

        game.Step();
        game.MoveTo(new(200, 200));
        game.Input.Post(new(InputKind.Wheel, Wheel: wheel));
        game.Run(2);
        Assert.Equal(card * 200, row.Scroll().Offset.X, 1f);
    }

    [Fact]
    public void A_field_takes_text_and_keeps_the_keys_from_the_game()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        var read = RecordClicks(screen.Button("Fire", key: Key.F).At(0, 0));
        var field = screen.Input("Name").At(100, 100);
        field.MaxLength = 8;
        field.IsAllowed = letter => letter != ' ';
        var submitted = "";
        field.Submitted += text => submitted = text;
        game.Step();

        game.Click("Name");
        // F is Fire's key, but the field is being typed in, so it must not click.
        game.Press(Key.F);
        // The space isn't allowed and is dropped. Backspace removes the rocket as one letter
        // though it takes two chars, two Lefts put the caret behind Mar, Delete takes the e, and
        // Home goes to the front of Mark.
        game.Type("Ma rek🚀");
        foreach (var key in new[] { Key.Backspace, Key.Left, Key.Left, Key.Delete, Key.Home })
            game.Press(key);

        game.Type("Dr.");
        Assert.Equal("Dr.Mark", field.Value);
        // Dr.Mark has 7 letters of the 8 allowed, so only the t fits.
        game.Type("too long");
        Assert.Equal("Dr.tMark", field.Value);
        game.Input.Post(InputEvent.Press(Key.Control));
        game.Press(Key.X);
        Assert.Equal("", field.Value);
        Assert.Equal("Dr.tMark", Screen.Clipboard);
        game.Press(Key.V);
        game.Input.Post(InputEvent.Release(Key.Control));
        game.Press(Key.Enter);
        Assert.Equal("Dr.tMark", submitted);
        Assert.Equal("", read());
        Assert.False(game.Canvases.IsTyping);
    }

    /// <summary>^ holds Control for the letter after it.</summary>
    [Theory]
    [InlineData("Ada", "Ada")]
    [InlineData("Kalle Anka", "Kalle An")]    // room is counted without the old text
    [InlineData("←Dr", "DrMarek")]
    [InlineData("→2", "Marek2")]
    [InlineData("⌫Z", "Z")]
    [InlineData("→2^Ax", "x")]
    [InlineData("^C→^V", "MarekMar")]
    public void The_text_that_a_field_opens_with_is_selected(string typed, string value)
    {
        using var game = new Game();
        var field = new SceneObject("Screen").Screen().Input("Name");
        field.MaxLength = 8;
        // The field opens with Marek selected: a letter replaces it, Left puts the caret before it
        // and Right behind it. In the last row Control+C copies Marek, Right drops the selection,
        // and the pasted Marek is cut to the 8 letters that fit: MarekMar.
        field.Value = "Marek";
        game.Canvases.Focus(field);
        game.Step();
        for (var i = 0; i < typed.Length; i++)
            switch (typed[i])
            {
                case '←': game.Press(Key.Left); break;
                case '→': game.Press(Key.Right); break;
                case '⌫': game.Press(Key.Backspace); break;
                case '^':
                    // Skips the letter, or the loop would type it too.
                    i++;
                    // Control is released before the frame is taken, so the field must know that
                    // it was down when the letter came. Enum.Parse minds case, so the letter has
                    // to be a capital.
                    foreach (var key in new[] { Key.Control, Enum.Parse<Key>($"{typed[i]}") })
                        game.Input.Post(InputEvent.Press(key));

                    game.Input.Post(InputEvent.Release(Key.Control));
                    game.Step();
                    break;
                default: game.Type($"{typed[i]}"); break;
            }

        Assert.Equal(value, field.Value);
    }

    /// <summary>
    /// Arabic runs to the left, so there Right goes back and Left goes on. In both languages the
    /// dash lands between the two letters in reading order.
    /// </summary>
    [Theory, InlineData("en", "ab", Key.Left, Key.Right), InlineData("ar", "اب", Key.Right, Key.Left)]
    public void Caret_slider_and_list_go_where_the_arrow_key_points(string language, string text, Key back, Key onward)
    {
        using var game = new Game();
        game.Canvases.Language = language;
        var screen = new SceneObject("Screen").Screen();
        var field = screen.Input("Name");
        game.Step();
        game.Canvases.Focus(field);
        game.Type(text);
        game.Press(back);
        game.Type("-");
        Assert.Equal($"{text[0]}-{text[1]}", field.Value);

        field.Owner.Destroy();
        var slider = screen.Slider("Volume", 0.5f).At(100, 400);
        game.Step();
        game.Canvases.Focus(slider);
        game.Press(onward);
        Assert.True(slider.Value > 0.5f);

        // Only boxes are left, which can't take the focus, so the arrow key scrolls the row
        // itself.
        slider.Owner.Destroy();
        var row = screen.Box("Place").At(100, 100).Size(200, 300).Carousel(gap: 0, snaps: false);
        for (var i = 0; i < 5; i++)
            row.Box($"{i}").Size(200, 300);

        game.Step();
        game.Press(onward);
        game.Run(1);
        Assert.True(row.Scroll().Offset.X > 0);
    }

    /// <summary>A camera that looks along +Z sees +X on its left.</summary>
    [Theory]
    [InlineData(0, 0, 50, true, 960, 540)]
    [InlineData(-20, 0, 50, true, 1334, 540)]
    [InlineData(-200, 0, 50, false, 1848, 540)]    // beyond the right edge
    [InlineData(0, 200, 50, false, 960, 72)]
    [InlineData(20, 0, -50, false, 72, 540)]      // behind, to the left
    public void Marks_stand_over_units_or_at_the_edge_towards_them(float x, float y, float z, bool isSeen, float atX, float atY)
    {
        foreach (var language in new[] { "en", "ar" })
        {
            using var game = new Game();
            game.Canvases.Language = language;
            var camera = new SceneObject("Camera").Add<Camera>();
            var mark = new SceneObject("Hud").OverlayCanvas().UnitMark(UnitSide.Enemy, 20);
            // In view, the mark stands about 935 pixels from the middle for each unit of x / z: 20
            // / 50 gives 374, and 960 + 374 = 1334. Out of view it stops 72 from the edge, as at
            // 1920 - 72 = 1848. Arabic must not mirror this, since the place belongs to the world.
            Assert.Equal(isSeen, mark.StandOver(camera, new(x, y, z)));
            game.Step();
            var position = mark.Rect.ToWindow(mark.Rect.Size / 2);
            Assert.Equal((atX, atY), (MathF.Round(position.X), MathF.Round(position.Y)));
            Assert.Equal(isSeen, mark.Direction is null);
        }
    }

    [Fact]
    public void Resting_on_a_control_explains_it()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        screen.Button("", "thermal", key: Key.T).Named("Thermal").Right(0).Top(0).Tip = "Thermal view";
        game.Step();
        game.Hover("Thermal");
        Assert.Null(Scene.FindByPath("Tip"));
        game.Run(0.5f);
        var plate = Scene.FindByPath("Tip")!.Children[0].Get<Rectangle>()!;
        // The button touches the right edge, so the tip has to lie further left to stay within the
        // screen's 1920.
        Assert.InRange(plate.ToWindow(plate.Size).X, 1600, 1920);
        Assert.InRange(plate.Size.X, 150, 400);
        game.MoveTo(new(300, 300));
        Assert.Null(Scene.FindByPath("Tip"));
    }

    [Fact]
    public void Developers_write_a_page_anew_in_each_frame()
    {
        using var game = new Game();
        var units = 0;
        var name = "";
        var isOpen = true;
        var page = new SceneObject("Debug").OverlayCanvas().Add<DebugPage>();
        page.Draw = () =>
        {
            // &= calls Button even when the page is closed, so Close is still drawn then, and
            // isOpen stays false once it is. Controls that Draw doesn't call in a frame are gone,
            // which the last check relies on.
            isOpen &= !page.Button("Close");
            if (!isOpen)
                return;

            page.Label($"{units} units");
            // Button draws and answers in one call: it is true in one frame for each click, so two
            // clicks give 2 units.
            if (page.Button("More"))
                units++;

            name = page.Field("Name", name);
        };
        game.Run(0.1f);
        game.Click("More");
        game.Click("More");
        game.Click("Name");
        game.Type("Kestrel");
        game.Run(0.1f);
        Assert.Equal(2, units);
        Assert.Equal("Kestrel", name);
        game.Click("Close");
        game.Run(0.1f);
        Assert.False(game.HasControl("More"));
    }
}
