namespace Kestrova;

/// <summary>A unit close behind something waist-high, like sandbags, a car or a wreck, is hit by few of the shots that come over it.</summary>
static class Cover
{
    /// <summary>Metres from a unit to its cover.</summary>
    const float MaxDistance = 2.4f;

    /// <summary>Metres above the ground that the cover must reach.</summary>
    const float KneeHeight = 0.45f;

    /// <summary>The share of shots that the cover takes.</summary>
    const float BlockedShare = 0.75f;

    static readonly uint coverLayers = Layers.Mask("Building", "TeamBarricade");

    /// <summary>Whether the cover takes a shot. Shots from high above, like the player's, come in behind it.</summary>
    public static bool Stops(SceneObject victim, Vector3 from, out Hit hit)
    {
        hit = default;
        if (victim.Tag == "Vehicle")
            return false;

        var knee = victim.Position + new Vector3(0, KneeHeight, 0);
        var toShooter = from - knee;
        return MathF.Abs(toShooter.Y) < toShooter.Length() / 2 && Game.Current.Random.NextSingle() < BlockedShare
            && Physics.Raycast(knee, toShooter with { Y = 0 }, out hit, MaxDistance, coverLayers);
    }
}
