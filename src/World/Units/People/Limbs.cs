namespace Kestrova.World.Shapes;

/// <summary>Arms and legs. 'side' is -1 for the right and 1 for the left.</summary>
static class Limbs
{
    /// <summary>How far hands hang from the middle of the body.</summary>
    const float HandOffset = 0.25f;

    public static void AddArm(MeshBuilder person, Outfit outfit, int side, Bone arm)
    {
        var scaledSide = side * outfit.WidthFactor;
        var thicknessFactor = 0.5f + outfit.WidthFactor / 2;
        var hasDetails = !person.IsLowDetail;
        person.Follow(arm).SetMaterial(outfit.Uniform, Surface.Fabric, heat: 0.66f * outfit.Warmth).Column(sides: 6, squareness: 0,
        [
            new(1.12f, 0.04f * thicknessFactor, 0.044f * thicknessFactor, side * 0.245f),
            new(1.18f, 0.054f * thicknessFactor, 0.058f * thicknessFactor, side * 0.243f, IsDetail: true),
            new(1.38f, 0.066f * thicknessFactor, 0.072f * thicknessFactor, scaledSide * 0.222f, IsDetail: true),
            new(1.46f, 0.062f * thicknessFactor, 0.066f * thicknessFactor, scaledSide * 0.205f),
            new(1.51f, 0.03f, 0.035f, scaledSide * 0.185f, IsDetail: true),
        ], hasTop: hasDetails);

        var forearmColour = outfit.HasShortSleeves ? outfit.Skin : outfit.Uniform;
        var warmth = outfit.HasShortSleeves ? 0.92f : 0.74f;
        var wrist = hasDetails ? 0.9f : 0.79f;   // without details there is no hand, and the forearm takes its place
        person.Follow(arm + 1).SetMaterial(forearmColour, Surface.Fabric, warmth * outfit.Warmth).Column(sides: 6, squareness: 0,
        [
            new(wrist, 0.036f, 0.04f, side * 0.25f),
            new(1.08f, 0.05f * thicknessFactor, 0.053f * thicknessFactor, side * 0.248f, IsDetail: true),
            new(1.16f, 0.052f * thicknessFactor, 0.056f * thicknessFactor, side * 0.245f),
            new(1.2f, 0.034f, 0.038f, side * 0.245f, IsDetail: true),
        ], hasTop: hasDetails);
        person.AddDetails(hand => AddHand(hand, outfit, side));
    }

    /// <summary>A thumb, and fingers that are half closed.</summary>
    static void AddHand(MeshBuilder mesh, Outfit outfit, int side) => mesh
        .SetMaterial(outfit.Gloves ?? outfit.Skin, Surface.Plain, heat: (outfit.Gloves is null ? 0.95f : 0.72f) * outfit.Warmth)
        .Column(sides: 6, squareness: 0.5f,
        [
            new(0.83f, 0.03f, 0.05f, side * HandOffset, 0.012f),
            new(0.9f, 0.033f, 0.042f, side * HandOffset),
            new(0.925f, 0.044f, 0.048f, side * HandOffset),
        ])
        .Box(side * (HandOffset - 0.012f), 0.765f, 0.016f, 0.034f, 0.075f, 0.078f, topWidthFactor: 1.5f, topDepthFactor: 1.15f, shiftX: side * 0.012f,
            hasBottom: true)
        .Box(side * (HandOffset - 0.028f), 0.79f, 0.056f, 0.026f, 0.075f, 0.026f, shiftX: side * 0.014f, shiftZ: -0.012f, hasBottom: true);

    public static void AddLeg(MeshBuilder person, Outfit outfit, int side, Bone thigh, Bone foot)
    {
        var thicknessFactor = 0.5f + outfit.WidthFactor / 2;
        var hasDetails = !person.IsLowDetail;
        person.Follow(thigh).SetMaterial(outfit.Trousers, Surface.Fabric, heat: 0.62f * outfit.Warmth).Column(sides: 6, squareness: 0.1f,
        [
            new(0.47f, 0.05f, 0.056f, side * 0.11f),
            new(0.54f, 0.064f * thicknessFactor, 0.07f * thicknessFactor, side * 0.11f, IsDetail: true),
            new(0.78f, 0.084f * thicknessFactor, 0.094f * thicknessFactor, side * 0.105f, IsDetail: true),
            new(0.93f, 0.09f * thicknessFactor, 0.105f * thicknessFactor, side * 0.098f),
        ], hasTop: hasDetails);
        person.Follow(thigh + 1).Column(sides: 6, squareness: 0.1f,
        [
            new(0.2f, 0.054f, 0.058f, side * 0.115f, -0.005f),
            new(0.38f, 0.062f * thicknessFactor, 0.068f * thicknessFactor, side * 0.112f, -0.014f, IsDetail: true),
            new(0.5f, 0.06f * thicknessFactor, 0.066f * thicknessFactor, side * 0.11f),
            new(0.555f, 0.04f, 0.046f, side * 0.11f, IsDetail: true),
        ], hasTop: hasDetails);
        AddBoot(person, outfit, side, foot);
    }

    static void AddBoot(MeshBuilder person, Outfit outfit, int side, Bone foot)
    {
        person.SetMaterial(outfit.Boots, Surface.Plain, heat: 0.5f)
            .AddDetails(shaft => shaft.Column(sides: 6, squareness: 0.1f,
                [new(0.06f, 0.048f, 0.056f, side * 0.115f), new(0.225f, 0.057f, 0.062f, side * 0.115f, -0.004f)], hasTop: true))
            .Follow(foot);
        if (person.IsLowDetail)
            person.Column(sides: 4, squareness: 0, [new(0, 0.05f, 0.12f, side * 0.118f, 0.05f), new(0.24f, 0.045f, 0.05f, side * 0.115f, -0.01f)]);
        else
            person.ExtrudeOutline(side * 0.118f,
                (-0.08f, 0, 0.046f), (-0.078f, 0.1f, 0.038f), (0.03f, 0.125f, 0.042f),
                (0.12f, 0.08f, 0.046f), (0.19f, 0.05f, 0.042f), (0.2f, 0, 0.04f));
    }
}
