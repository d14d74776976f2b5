namespace Kestrova.World;

/// <summary>A tanker's load. When it is lit, the fuel runs out and sets fire to all that stands close by, but for tanks.</summary>
public sealed class FuelTank : DeathListener
{
    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (isSuicide)
            return;   // the mission only removed the tanker

        new SceneObject("Spilt fuel") { Position = Position }.Add<SpiltFuel>(fuel => fuel.Cause = killer);
    }

    sealed class SpiltFuel : Component
    {
        /// <summary>Metres.</summary>
        const float FireRadius = 11.5f;

        /// <summary>Seconds until the fuel burns.</summary>
        const float IgnitionDelay = 0.8f;

        /// <summary>Seconds until the fuel has burnt.</summary>
        const float BurnDuration = 24;

        /// <summary>Health from which a unit withstands the fire.</summary>
        const float FireproofHealth = 600;

        static readonly uint unitLayers = Layers.Mask("TeamAlly", "TeamEnemy");

        public SceneObject? Cause { get => field.NullIfDestroyed(); set; }

        protected override void OnStarted()
        {
            foreach (var side in new[] { -1, 1 })
                Owner.Child("Fire", new(side * 3.4f, 0.2f, side * 2), o => o.Add<Fire>(fire =>
                {
                    fire.Size = 1.7f;
                    fire.Seed = Game.Current.Random.Next();
                }));

            Game.Current.Drawing.Ground?.Stain(new(Position.X, Position.Z, 8, 6), 0x14110e, 0.8f);
            After(IgnitionDelay, Burn);
            After(BurnDuration, BurnOut);
        }

        void Burn()
        {
            foreach (var hit in Physics.Overlap(Position, FireRadius, unitLayers))
                if (hit.Object.Get<HealthScript>() is { m_Dead: false, m_HealthMax: < FireproofHealth })
                    hit.Object.KillBy(Cause ?? Owner);
        }

        void BurnOut()
        {
            foreach (var fire in Owner.GetAllBelow<Fire>())
                fire.Stop();
        }
    }
}
