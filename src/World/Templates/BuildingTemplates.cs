namespace Kestrova.World;

/// Buildings that missions are about, and whose end counts: "Buildings/BellTower". Enemies with rockets and guns attack
/// them. Their health is HealthScript.m_HealthMax, as for units.
[Templates]
static class BuildingTemplates
{
    public static readonly Template[] All = [.. Ruins.Kinds.Select(name => new Template($"Buildings/{name}", building =>
    {
        (building.Tag, building.Layer) = ("Building", (int)LayerType.Building);
        building.Solid(name);
        building.Add<Foundations>();
        building.Add<TypeInfoScript>(type => (type.m_UnitType, type.m_UniqueUnitType) = (UnitType.Building, UniqueUnitType.Building));
        building.Add<HealthScript>(health =>
        {
            (health.m_HealthMax, health.bonusDamageWeakness) = (Masonry.StrengthOf(name), BonusDamageType.DT_Building);
            health.m_IsBuilding = health.m_KeepActiveOnDead = true;
        });
        building.Add<DestructibleBuildingScript>(fall =>
        {
            fall.m_Levels = [.. Ruins.Of(name).Prepend(Mesh.Find(name)!).Select(look => building.Child(look.Name, build: o => o.Look(look.Name)))];
            (fall.m_CoverEffectPrefab, fall.m_CamProjectCoverEffect) = (EffectTemplates.Collapse, false);
        });
    }))];

    /// The ground at its foot is darker, as at all buildings of the place, and nothing grows inside.
    sealed class Foundations : Component
    {
        const float Around = 1.5f;

        protected override void OnStarted()
        {
            var yaw = MathF.Atan2(Owner.Forward.X, Owner.Forward.Z) * 180 / MathF.PI;
            Game.Current.Drawing.Ground?.ShadeFoot(Owner.Name, Position, yaw);
            foreach (var block in Solids.Of(Owner.Name))
            {
                var middle = new Spot(Position.X, Position.Z, 1, 1, yaw).Point(block.X, block.Z);
                var room = new Spot(middle.X, middle.Y, block.Width / 2, block.Depth / 2, yaw);
                foreach (var plant in Scene.ActiveObjects.ToArray())
                    if (PropMeshes.IsPlant(plant.Name) && room.Contains(plant.Position.X, plant.Position.Z, Around))
                        plant.Destroy();
            }
        }
    }
}
