using SkiaSharp;

namespace Engine.Tests;

public class CanvasTests
{
    /// A finished screen, as all are written: what it does above, how it is built below.
    sealed class Repair : Component
    {
        Text state = null!;
        Button repair = null!;

        void RepairDrone()
        {
            state.Value = "Ready for the next flight";
            repair.Usable = false;
        }

        public static readonly Template View = new("CanvasRepair", o =>
        {
            var it = o.Add<Repair>();
            o.Screen();

            var panel = o.Panel("Repair", "DZ1 Linnet").Right(48).Top(120).Width(528);
            it.state = panel.Paragraph("The left wing is torn. Repair it before the next flight.").Named("State");
            it.repair = panel.Button("Repair now", "repair", ButtonKind.Main, Key.Enter);
            it.repair.Price = ("cash", "900");
            it.repair.Clicked += it.RepairDrone;
            panel.Button("Not now", kind: ButtonKind.Quiet, key: Key.Escape).Clicked += o.Destroy;
        });
    }

    [Fact]
    public void A_screen_is_used_with_the_mouse_and_left_with_the_keyboard()
    {
        using var game = new Game();
        var screen = Repair.View.New();
        game.Step();
        game.Click("Repair now");
        Assert.Equal("Ready for the next flight", screen.FindDeep("State")!.Get<Text>()!.Value);
        Assert.True(Pointer.IsOverCanvas);
        game.Press(Key.Escape);
        Assert.Null(screen.Live());
        Assert.Empty(game.Errors);
    }
}
