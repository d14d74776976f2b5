using Kestrova.World.Shapes;

namespace Kestrova.World;

/// <summary>Explosives under the nearest bridge. Told to blow, they take it down with all who are on it.</summary>
public sealed class Charges : Component
{
    /// <summary>Metres.</summary>
    const float DeckLength = 50;

    /// <summary>Metres.</summary>
    const float DeckWidth = 10;

    /// <summary>Seconds from one charge to the next.</summary>
    const float FuseDelay = 0.13f;

    /// <summary>Seconds until the spans lie in the river.</summary>
    const float FallDuration = 1.1f;

    /// <summary>Degrees by which the fallen spans hang.</summary>
    const float HangAngle = 19;

    const float ShakeStrength = 3;

    /// <summary>Metres along the deck from its middle, in the order in which the charges blow.</summary>
    static readonly float[] places = [-19, 19, -11, 11, -4, 4];
    static readonly Template blast = Resources.Template("Explosions/Explosion_Shell")!;

    [Message] public void Blow() => StartTask(Fall());

    Steps Fall()
    {
        if (Scene.ActiveObjects.Where(o => o.Name == "Bridge").MinBy(o => Vector3.Distance(o.Position, Position)) is not { } bridge)
            yield break;

        foreach (var along in places)
        {
            PoolManagerScript.FindPooledObject(blast, bridge.ToWorld(new(along % 3, 0, along)), Quaternion.Identity);   // 1 or 2 m beside the middle
            yield return Seconds(FuseDelay);
        }

        MessageManagerScript.CameraShakeEvent(ShakeStrength);
        foreach (var unit in FindUnitsOn(bridge))
            unit.KillBy(Owner);

        Break(bridge);
        yield return Until(StartTask(Sink(bridge)));
    }

    static List<SceneObject> FindUnitsOn(SceneObject bridge) =>
        [.. Scene.ActiveObjects.Where(unit => unit.Tag is "Soldier" or "Vehicle" && IsOn(bridge, unit.Position))];

    static bool IsOn(SceneObject bridge, Vector3 position, float length = DeckLength)
    {
        var offset = bridge.ToLocal(position);
        return MathF.Abs(offset.X) < DeckWidth / 2 && MathF.Abs(offset.Z) < length / 2;
    }

    static void Break(SceneObject bridge)
    {
        bridge.Get<MeshCollider>()?.On = false;
        bridge.Get<Model>()!.Mesh = PropMeshes.BridgeStumps;
        foreach (var side in Sides.Both)
            bridge.Child("Span", new(0, 0, -side * Bridge.GapHalfLength), span =>
            {
                span.LocalRotation = Turn.Yaw(side < 0 ? 180 : 0);
                span.Add<Model>(model => { model.Mesh = PropMeshes.BridgeSpan; model.Moves = true; });
            });
    }

    /// <summary>The spans swing down, and the dead and the wrecks on them slide into the water.</summary>
    Steps Sink(SceneObject bridge)
    {
        var spans = bridge.GetAllBelow<Model>().Where(model => model.Owner.Name == "Span").Select(model => (model.Owner, model.Owner.LocalRotation)).ToList();
        for (var time = 0f; time < FallDuration; time += Time.Delta)
        {
            foreach (var (span, originalRotation) in spans)
                span.LocalRotation = originalRotation * Turn.Euler(HangAngle * MathF.Pow(time / FallDuration, 2), 0, 0);

            yield return NextFrame;
        }

        var river = bridge.ToWorld(default) with { Y = Game.Current.Drawing.Ground?.WaterLevel ?? 0 };
        foreach (var sunken in Scene.ActiveObjects.Where(o => (o.Name == "Body" || o.Get<WreckObstacle>() != null) && IsOn(bridge, o.Position, Bridge.GapHalfLength * 2)).ToList())
            sunken.Active = false;

        foreach (var side in Sides.Both)
            new SceneObject("Splash") { Position = river + bridge.Forward * side * 3 }.Add<WaterSplash>(splash =>
            {
                splash.Size = 4;
                splash.Seed = side > 0 ? 1 : 2;
            });
    }
}
