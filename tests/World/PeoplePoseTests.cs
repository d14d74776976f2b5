using Kestrova.World;

namespace World.Tests;

public class PeoplePoseTests
{
    static readonly (Bone Bone, Vector3 Place)[] outermostPoints =
    [
        (Bone.RightShin, new(-0.12f, 0.05f, 0)), (Bone.LeftShin, new(0.12f, 0.05f, 0)), (Bone.Hips, new(0, 0.9f, -0.1f)),
        (Bone.Head, new(0, 1.75f, 0)), (Bone.RightForearm, new(-0.27f, 0.85f, 0)), (Bone.LeftForearm, new(0.27f, 0.85f, 0)),
    ];

    static readonly string[] inTheAir = [Clips.Blown, Clips.JumpOut, Clips.StepOut];

    [Fact]
    public void Every_named_clip_exists_and_keeps_people_on_the_ground()
    {
        foreach (var name in typeof(Clips).GetFields().Select(field => (string)field.GetRawConstantValue()!))
        {
            var clip = People.Poses.Find(name);
            Assert.True(clip is { Length: > 0, PoseCount: > 0 }, name);
            if (clip.FirstPoseIndexByLegClip.Count > 0)   // from the chest up, over the legs of other clips
                continue;

            for (var pose = clip.FirstPoseIndex; pose < clip.FirstPoseIndex + clip.PoseCount; pose++)
            {
                var bones = People.Poses.BoneMatrices[pose];
                var lowest = outermostPoints.Min(point => Vector3.Transform(point.Place, bones[(int)point.Bone]).Y);
                Assert.True(lowest > -0.25f && lowest < (inTheAir.Contains(name) ? 2 : 0.3f), $"{name} {pose}: {lowest}");
            }
        }
    }

    [Theory]
    [InlineData(Clips.Idle), InlineData(Clips.Walk), InlineData(Clips.Run), InlineData(Clips.AimRun)]
    [InlineData(Clips.Kneel), InlineData(Clips.Cover), InlineData(Clips.AimRocketLauncherWalk)]
    public void Both_hands_stay_on_the_weapon(string clip)
    {
        foreach (var bones in GetPoses(clip))
        {
            AssertNear(bones, Bone.RightForearm, new(-0.25f, 0.84f, 0.01f), Skeleton.RightGrip);
            AssertNear(bones, Bone.LeftForearm, new(0.25f, 0.84f, 0.01f), Skeleton.LeftGrip);
        }

        static void AssertNear(Matrix4x4[] bones, Bone arm, Vector3 palm, Vector3 grip) => Assert.InRange(Vector3.Distance(
            Vector3.Transform(palm, bones[(int)arm]), Vector3.Transform(grip, bones[(int)Bone.Weapon])), 0, 0.04f);
    }

    [Theory]
    [InlineData("Rifleman", Clips.Walk, Clips.Run), InlineData("Survivor0", Clips.Stroll, Clips.Jog)]
    [InlineData("Infected0", Clips.Lurch, null), InlineData("Sprinter", null, Clips.Sprint)]
    public void Feet_on_the_ground_go_back_as_fast_as_people_go_on(string unit, string? walk, string? run)
    {
        using var game = new Game();
        var data = UnitData.Unit(unit);
        foreach (var (clip, speed) in new[] { (walk, data.Walk), (run, data.Run) })
            if (clip != null)
                Assert.InRange(SpeedOf(clip) * Appearances.Find(unit)!.Size, speed * 0.85f, speed * 1.15f);

        static float SpeedOf(string clip)
        {
            var feet = GetPoses(clip).Select(bones => Vector3.Transform(new(-0.115f, 0.09f, 0), bones[(int)Bone.RightFoot])).ToArray();
            var seconds = People.Poses.Find(clip)!.Length / feet.Length;
            var speeds = feet.Zip(feet.Skip(1)).Where(step => MathF.Max(step.First.Y, step.Second.Y) < 0.15f)
                .Select(step => (step.First.Z - step.Second.Z) / seconds).Order().ToArray();
            return speeds[speeds.Length / 2];
        }
    }

    static IEnumerable<Matrix4x4[]> GetPoses(string clip)
    {
        var found = People.Poses.Find(clip)!;
        return People.Poses.BoneMatrices.Skip(found.FirstPoseIndex).Take(found.PoseCount);
    }
}
