namespace Kestrova;

/// <summary>Guns of the player's side, far behind the hills. Told to fire, they walk their shells along a way.</summary>
public sealed class Barrage : Component
{
    /// <summary>Metres from one shell to the next.</summary>
    const float ShellSpacing = 8;

    /// <summary>Metres by which each shell strays.</summary>
    const float ScatterRadius = 3;

    /// <summary>Seconds from one shell to the next.</summary>
    const float ShellInterval = 0.35f;

    public List<SceneObject> Way = [];
    public Template? ShellExplosion;

    [Message] void Fire() => StartTask(Walk());

    Steps Walk()
    {
        for (var i = 1; i < Way.Count; i++)
        {
            var from = Way[i - 1].Position;
            var to = Way[i].Position;
            var shells = (int)(Vector3.Distance(from, to) / ShellSpacing) + 1;
            for (var shell = 0; shell < shells; shell++)
            {
                Strike(Vector3.Lerp(from, to, (float)shell / shells));
                yield return Seconds(ShellInterval);
            }
        }
    }

    void Strike(Vector3 position)
    {
        var random = Game.Current.Random;
        position += new Vector3(random.NextSingle() * 2 - 1, 0, random.NextSingle() * 2 - 1) * ScatterRadius;
        PoolManagerScript.FindPooledObject(ShellExplosion, Game.Current.Drawing.Ground?.PointAt(position.X, position.Z) ?? position, Quaternion.Identity);
    }
}
