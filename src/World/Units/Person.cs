namespace Kestrova.World.Shapes;

delegate void Gear(MeshBuilder on, Outfit outfit);

/// What a person wears and carries. Kinds must differ in outline first: most are seen 24 pixels tall.
sealed record Outfit(uint Uniform, uint Vest, uint Trousers)
{
    public uint Skin { get; init; } = 0xb98a68;
    public float Width { get; init; } = 1;
    public Gear? Headgear { get; init; }
    public Gear? Weapon { get; init; }

    /// Too small to cast a shadow.
    public Gear? Back { get; init; }
}

/// People: boxes that follow one bone each. Faces that nobody sees from above are left out.
static class Person
{
    static readonly Occlusion occlusion = new(24, .7f, OnGround: false, Strength: .6f);

    public static MeshParts Build(Outfit outfit)
    {
        var person = new MeshBuilder();
        Trunk(person, outfit);
        outfit.Headgear?.Invoke(person, outfit);
        Limbs(person, outfit, -1, Bone.RightArm, Bone.RightThigh);
        Limbs(person, outfit, 1, Bone.LeftArm, Bone.LeftThigh);
        outfit.Weapon?.Invoke(person.Follow(Bone.Weapon), outfit);
        person.SmallPartsFollow();
        outfit.Back?.Invoke(person.Follow(Bone.Chest), outfit);
        return person.Bake(occlusion);
    }

    static void Trunk(MeshBuilder person, Outfit outfit)
    {
        var width = outfit.Width;
        person.Follow(Bone.Hips).Paint(outfit.Vest, Surface.Fabric, heat: .62f)
            .Box(0, .86f, 0, .36f * width, .2f, .24f);
        person.Follow(Bone.Chest).Paint(outfit.Uniform, Surface.Fabric, heat: .68f)
            .Box(0, 1.02f, 0, .38f * width, .5f, .25f, topWidth: 1.18f, topDepth: 1.05f);
        person.Paint(outfit.Vest, Surface.Fabric, heat: .55f)
            .Box(0, 1.08f, .01f, .42f * width, .36f, .33f, topWidth: 1.05f, topDepth: .95f);
        person.Follow(Bone.Head).Paint(outfit.Skin, Surface.Plain, heat: .95f)
            .Box(0, 1.55f, 0, .17f, .2f, .19f, topWidth: 1.1f, topDepth: 1.1f);
    }

    static void Limbs(MeshBuilder person, Outfit outfit, int side, Bone arm, Bone thigh)
    {
        var width = outfit.Width;
        person.Follow(arm).Paint(outfit.Uniform, Surface.Fabric, heat: .66f)
            .Box(side * .27f, 1.15f, 0, .12f * width, .34f, .14f, topWidth: 1.15f, topDepth: 1.1f, shiftX: -side * .02f);
        person.Follow(arm + 1).Paint(outfit.Uniform, Surface.Fabric, heat: .78f)
            .Box(side * .27f, .8f, 0, .09f, .37f, .1f, topWidth: 1.25f, topDepth: 1.2f, top: false);
        person.Follow(thigh).Paint(outfit.Trousers, Surface.Fabric, heat: .62f)
            .Box(side * .12f, .48f, 0, .15f * width, .46f, .17f,
                topWidth: 1.15f, topDepth: 1.15f, shiftX: -side * .01f, top: false);
        person.Follow(thigh + 1)
            .Box(side * .12f, .1f, 0, .12f, .4f, .13f, topWidth: 1.2f, topDepth: 1.25f, top: false)
            .Paint(0x2a2520, Surface.Plain, heat: .5f)
            .Box(side * .12f, 0, .05f, .13f, .13f, .3f, topWidth: .9f, topDepth: .75f);
    }
}
