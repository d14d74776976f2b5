namespace Kestrova.World;

static class RandomExtensions
{
    public static float Between(this Random random, float from, float to) => from + (to - from) * random.NextSingle();
}
