using Kestrova.World;

namespace World.Tests;

public class PoseTests
{
    static readonly (Bone Bone, Vector3 Place)[] ends =
    [
        (Bone.RightShin, new(-.12f, .05f, 0)), (Bone.LeftShin, new(.12f, .05f, 0)), (Bone.Hips, new(0, .9f, -.1f)),
        (Bone.Head, new(0, 1.75f, 0)), (Bone.RightForearm, new(-.27f, .85f, 0)), (Bone.LeftForearm, new(.27f, .85f, 0)),
    ];

    static readonly string[] inTheAir = [Clips.Blown, Clips.JumpOut, Clips.StepOut];

    [Fact]
    public void Every_named_clip_exists_and_keeps_people_on_the_ground()
    {
        foreach (var name in typeof(Clips).GetFields().Select(field => (string)field.GetRawConstantValue()!))
        {
            var clip = People.Poses.Find(name);
            Assert.True(clip is { Length: > 0, Rows: > 0 }, name);
            for (var row = clip.FirstRow; clip.Over.Count == 0 && row < clip.FirstRow + clip.Rows; row++)
            {
                var bones = People.Poses.Rows[row];
                var lowest = ends.Min(end => Vector3.Transform(end.Place, bones[(int)end.Bone]).Y);
                Assert.True(lowest > -.25f && lowest < (inTheAir.Contains(name) ? 2 : .3f), $"{name} {row}: {lowest}");
            }
        }
    }
}
