namespace Kestrova;

/// <summary>Aircraft of the player's side. Told to cross, they fly abreast along a way, and no enemy on it gets away.</summary>
public sealed class Bombers : Component
{
    /// <summary>Metres a second.</summary>
    const float Speed = 78;

    const float FlightHeight = 40;

    /// <summary>Metres that they fly before the way and beyond it.</summary>
    const float OvershootDistance = 300;

    const float AircraftSpacing = 17;
    const float BombSpacing = 9;

    /// <summary>Metres behind the aircraft at which a bomb strikes.</summary>
    const float FallDistance = 14;

    /// <summary>Metres around a bomb.</summary>
    const float KillRadius = 8;

    static readonly uint enemyLayers = Layers.Mask("TeamEnemy");

    public List<SceneObject> Way = [];
    public Template? BombExplosion;
    public Template? Noise;

    /// <summary>Hidden until they come.</summary>
    public SceneObject[] Planes = [];

    [Message] void Cross() => StartTask(Fly());

    Steps Fly()
    {
        var from = Way[0].Position;
        var route = (Way[^1].Position - Way[0].Position) with { Y = 0 };
        var length = route.Length();
        var ahead = Vector3.Normalize(route);
        var aside = new Vector3(ahead.Z, 0, -ahead.X);
        foreach (var plane in Planes)
            plane.Active = true;

        PoolManagerScript.FindPooledObject(Noise, from, Rotation);
        var bombedDistance = 0f;
        for (var flown = -OvershootDistance; flown < length + OvershootDistance; flown += Speed * Time.Delta)
        {
            for (var i = 0; i < Planes.Length; i++)
            {
                var distanceBehind = i % 2 * AircraftSpacing;   // every second aircraft stays behind its neighbours
                var distanceAside = (i - Planes.Length / 2) * AircraftSpacing;
                Planes[i].Position = from + ahead * (flown - distanceBehind) + aside * distanceAside + Vector3.UnitY * FlightHeight;
                Planes[i].LookAt(Planes[i].Position + ahead);
            }

            while (bombedDistance <= MathF.Min(length, flown - FallDistance))
            {
                Strike(from + ahead * bombedDistance + aside * ((Game.Current.Random.NextSingle() * 2 - 1) * AircraftSpacing));
                bombedDistance += BombSpacing;
            }

            yield return NextFrame;
        }

        foreach (var plane in Planes)
            plane.Active = false;
    }

    /// <summary>Drops a bomb. It kills even once the mission is won, when damage no longer counts.</summary>
    void Strike(Vector3 position)
    {
        PoolManagerScript.FindPooledObject(BombExplosion, Game.Current.Drawing.Ground?.PointAt(position.X, position.Z) ?? position, Quaternion.Identity);
        foreach (var hit in Physics.Overlap(position, KillRadius, enemyLayers))
            hit.Object.KillBy(Owner);
    }
}
