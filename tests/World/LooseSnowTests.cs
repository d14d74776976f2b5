using Kestrova.World;

namespace World.Tests;

public sealed class LooseSnowTests
{
    static readonly Vector2 roadPoint = new(64, -41);
    static readonly Vector2 slopePoint = new(57, -64);

    [Fact]
    public void Shots_at_the_road_fly_past_it_from_all_sides_and_those_at_its_slope_meet_it()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        MissionStart.Play("Challenge_T1_C6");
        game.Run(0.5f);
        var drone = PlayerRudidControllerScript.Instance!;
        var eye = drone.m_CameraRef!.Position - drone.m_CameraTargetRef!.Position;
        for (var side = 0; side < 360; side += 30)
        {
            var towardsShooter = Vector3.Transform(eye, Turn.Yaw(side));
            Assert.False(Meets(roadPoint, towardsShooter));
            Assert.True(Meets(slopePoint, towardsShooter));
        }
    }

    static bool Meets(Vector2 aim, Vector3 towardsShooter)
    {
        var snow = Scene.Get<LooseSnow>()!;
        var point = Game.Current.Drawing.Ground!.PointAt(aim.X, aim.Y);
        var box = snow.Get<BoxCollider>()!;
        return Enumerable.Range(0, 60).Any(metres =>
        {
            var offset = Vector3.Abs(snow.Owner.ToLocal(point + Vector3.Normalize(towardsShooter) * metres) - box.Centre) - box.Size / 2;
            return MathF.Max(offset.X, MathF.Max(offset.Y, offset.Z)) < 0;
        });
    }
}
