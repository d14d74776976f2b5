/*
 * Checks the pairs of previous and current values that models and cameras keep for each step, and
 * the rotations that come from slopes and directions. The pose tests change something, step the
 * game once and compare both values, while the rotation tests need no game.
 */
namespace Engine.Tests;

public class PoseTests
{
    [Fact]
    public void The_picture_follows_whatever_carries_a_model_and_comes_to_rest_with_it()
    {
        using var game = new Game();
        var truck = new SceneObject("truck");
        var ship = new SceneObject("ship") { Position = new(100, 0, 0) };
        var model = truck.Child("crate", new(1, 0, 0)).Add<Model>();
        // Settles the model at x = 1, so the first pair below starts from a known place.
        game.Step();

        (float Before, float Now) After(Action change)
        {
            change();
            game.Step();
            return (model.PreviousTransform.Translation.X, model.Transform.Translation.X);
        }

        Assert.Equal((1, 6), After(() => truck.Position = new(5, 0, 0)));
        // A step without a change lets the previous value catch up, so the picture comes to rest.
        Assert.Equal((6, 6), After(() => { }));
        Assert.Equal((6, 8), After(() => model.Offset = new(2, 0, 0)));
        // Without keepPlace the truck's 5 counts from the ship: 100 + 5 + 1 + 2 = 108.
        Assert.Equal((8, 108), After(() => truck.SetParent(ship, keepPlace: false)));
        Assert.Equal((108, 208), After(() => ship.Position = new(200, 0, 0)));
    }

    [Fact]
    public void A_camera_zooms_as_smoothly_as_it_moves()
    {
        using var game = new Game();
        var camera = new SceneObject("eye").Add<Camera>(c => c.FieldOfView = 40);
        game.Step();
        camera.FieldOfView = 30;
        game.Step();
        Assert.Equal((40, 30), (camera.PreviousFieldOfView, camera.FieldOfView));
        game.Step();
        Assert.Equal((30, 30), (camera.PreviousFieldOfView, camera.FieldOfView));
    }

    [Fact]
    public void What_lies_on_a_slope_leans_with_it()
    {
        var hill = new Ground(100);
        for (var i = 0; i < hill.Heights.Length; i++)
            hill.Heights[i] = i % Ground.PointsPerSide * hill.CellSize / 2;   // rises 0.5 m with each metre along X

        // A unit step towards -X must turn into one that also drops, by half of its horizontal
        // part.
        var downhill = Vector3.Transform(-Vector3.UnitX, hill.GetSlopeRotation(10, 10));
        Assert.Equal(0.5f, downhill.Y / downhill.X, 0.01f);
    }

    [Theory, InlineData(0, 0), InlineData(-30, 179), InlineData(60, -135), InlineData(10, 180), InlineData(90, 0), InlineData(-89, 45)]
    public void A_thing_looks_where_it_is_turned_to_and_stays_upright(float pitch, float yaw)
    {
        var meant = Turn.Euler(pitch, yaw, 0);
        // The factor 7 shows that only the direction matters. The angle compares whole rotations,
        // so a roll would fail too, even at a pitch of 90, where the view is parallel to the
        // vertical.
        Assert.Equal(0, Turn.AngleBetween(meant, Turn.Towards(Vector3.Transform(Vector3.UnitZ, meant) * 7, default)), 0.2f);
    }
}
