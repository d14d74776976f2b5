/*
 * Brings colliders and bodies into the physics engine, takes them out, and keeps each collider
 * with the right body. Surfaces go straight into the engine's tree; other shapes join the nearest
 * active body at or above their object, or get a rigid body of their own. Whenever that choice may
 * have changed, Rejoin compares it with attachedBody and moves the shape by RemoveShape and
 * AddShape. The isFollowedByPhysics flags mark the objects that matter here, and when one is set,
 * those above it must be set too.
 */
using Jitter2.Dynamics;

namespace Engine;

public sealed partial class PhysicsWorld
{
    int lastRegistrationNumber;

    internal void Add(Collider collider)
    {
        // Numbers only grow, so a lower one means an older collider, which Hit.IsBefore uses to
        // order hits at equal distance. They start at 1; Remove sets 0.
        lastRegistrationNumber++;
        collider.RegistrationNumber = lastRegistrationNumber;
        Follow(collider.Owner);
        if (collider is SurfaceCollider surface)
            AddSurface(surface);
        else
            AddShape((ShapeCollider)collider);
    }

    internal void Remove(Collider collider)
    {
        collider.RegistrationNumber = 0;
        if (collider is SurfaceCollider surface)
            RemoveSurface(surface);
        else
            RemoveShape((ShapeCollider)collider);
    }

    /// <summary>Call it when a collider's form has changed.</summary>
    internal void Refit(Collider collider)
    {
        // A surface is made anew because its shape keeps the placing it was built with. Going past
        // Remove and Add lets the collider keep its registration number, and so its age.
        if (collider is SurfaceCollider surface)
        {
            RemoveSurface(surface);
            AddSurface(surface);
        }
        else if (collider.attachedBody is { } body)
            body.UpdateColliders();
        else if (collider is ShapeCollider { shape: { } shape } part && shape.IsPassive == part.IsTrigger)
        {
            // A solid collider, whose shape is passive, has become a trigger, or the other way round: it may meet other shapes now
            RemoveShape(part);
            AddShape(part);
        }
        else
            ((ShapeCollider)collider).UpdatePhysicsShape();
    }

    /// <summary>Adds a body, unless the first of its colliders has brought it along.</summary>
    internal void Add(Body body)
    {
        if (body.rigid != null)
            return;

        Follow(body.Owner);
        bodies.Add(body);
        // The rigid body has to be there before Rejoin, which comes back here through AddShape and
        // must find the body already added.
        body.Enter(world.CreateRigidBody());
        Rejoin(body.Owner);
    }

    internal void Remove(Body body)
    {
        var rigid = body.rigid!;
        // Cleared first, so that RemoveShape doesn't update the colliders of a body that is going.
        // The body must be off, gone or inactive by now: if BodyOf still found it, AddShape would
        // put each collider back and the loop wouldn't end.
        body.rigid = null;
        bodies.Remove(body);
        while (body.colliders.Count > 0)
        {
            var collider = body.colliders[^1];
            RemoveShape(collider);
            // A collider that stays in use moves to the next body above, or becomes a static one.
            if (collider.IsOnAndActive && collider.Owner.isActiveWithParents)
                AddShape(collider);
        }

        // Comes last because RemoveShape still reaches this rigid body through each shape.
        world.Remove(rigid);
    }

    /// <summary>Gives each collider to the nearest body above it.</summary>
    internal void Rejoin(SceneObject o)
    {
        for (var i = 0; i < o.componentCount; i++)
            if (o.componentSlots[i] is ShapeCollider { shape: not null } part && part.attachedBody != BodyOf(o))
            {
                RemoveShape(part);
                AddShape(part);
            }

        // A child that isn't followed has nothing below it that physics knows, as Follow marks
        // everything upwards, so its whole branch can be skipped.
        foreach (var child in o.childList)
            if (child.isFollowedByPhysics)
                Rejoin(child);
    }

    /// <summary>Tells the physics engine that a shape has changed.</summary>
    internal void NotifyChanged(ColliderShape shape)
    {
        // A shape that is on no rigid body has nothing to update or wake.
        if (shape.RigidBody is not { } rigid)
            return;

        world.DynamicTree.Update(shape);
        rigid.SetActivationState(true);
    }

    void AddShape(ShapeCollider part)
    {
        // Set before Add, whose Rejoin may come upon this same collider and leaves it alone only
        // because its body already fits.
        part.attachedBody = BodyOf(part.Owner);
        part.shape = new(part);
        if (part.attachedBody is { } body)
        {
            Add(body);
            body.colliders.Add(part);
            body.rigid!.AddShape(part.shape, MassInertiaUpdateMode.Preserve);
            body.UpdateColliders();
            return;
        }

        part.staticBody = world.CreateRigidBody();
        // Keeps a trigger's body from falling asleep for lack of motion.
        if (part.IsTrigger)
            part.staticBody.DeactivationTime = TimeSpan.MaxValue;

        part.UpdatePhysicsShape();
        part.staticBody.AddShape(part.shape, MassInertiaUpdateMode.Preserve);
    }

    void RemoveShape(ShapeCollider part)
    {
        // Makes removing twice harmless, and lets colliders that never got a shape pass.
        if (part.shape is not { } shape)
            return;

        part.shape = null;
        if (part.staticBody is { } staticBody)
        {
            world.Remove(staticBody);
            game.Navigation.Forget(part);
        }
        else if (part.attachedBody is { } body)
        {
            // Asks the shape for its rigid body, since body.rigid is already null when the body
            // itself is being removed.
            shape.RigidBody!.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
            body.colliders.Remove(part);
            if (body.rigid != null)
                body.UpdateColliders();
        }

        part.staticBody = null;
        part.attachedBody = null;
    }

    /// <summary>The ground that carries things, if there is any.</summary>
    internal Ground? Ground { get; private set; }

    void AddSurface(SurfaceCollider collider)
    {
        // There may be no shape, for instance without a mesh; the collider then stays registered
        // but can't be hit.
        if (collider.MakeShape() is { } shape)
        {
            collider.shape = shape;
            world.DynamicTree.AddProxy(shape, active: false);
        }

        if (collider is GroundCollider ground)
        {
            // The same choice as in GroundCollider.MakeShape, so that Ground is the land that the
            // shape was made from.
            Ground = ground.Ground ?? game.Drawing.Ground;
            game.Navigation.Reset();
        }
        else
            game.Navigation.Notice(collider);
    }

    void RemoveSurface(SurfaceCollider collider)
    {
        if (collider.shape is { } shape)
            world.DynamicTree.RemoveProxy(shape);

        collider.shape = null;
        if (collider is GroundCollider)
            Ground = null;
        else
            game.Navigation.Forget(collider);
    }

    /// <summary>
    /// Passes over bodies that are off or gone and looks further up, but stops at an inactive
    /// object. A collider under a switched-off body inside an active one thus belongs to the outer
    /// body.
    /// </summary>
    static Body? BodyOf(SceneObject? o)
    {
        while (o is { isActiveWithParents: true })
        {
            if (o.Get<Body>() is { isOn: true, gone: false } body)
                return body;

            o = o.parentObject;
        }

        return null;
    }

    internal void MarkReparented(SceneObject o)
    {
        // Follow stops at the first marked object, so without this it would never reach the new
        // parents. Rejoin comes last, when they are in place.
        o.isFollowedByPhysics = false;
        Follow(o);
        MarkMoved(o);
        Rejoin(o);
    }

    /// <summary>Lets the physics world follow an object and all those above it when they move.</summary>
    static void Follow(SceneObject? o)
    {
        while (o is { isFollowedByPhysics: false })
        {
            o.isFollowedByPhysics = true;
            o = o.parentObject;
        }
    }
}
