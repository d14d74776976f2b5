namespace Engine.Desktop;

/// <summary>Textures that shaders read, each at a place of its own. A shader's sampler has the name of its slot.</summary>
enum TextureSlot
{
    Heights, Ground, Detail, Shadow,

    /// <summary>What surfaces look like close up: patterns that repeat.</summary>
    Surfaces,
    Poses, Sprites, Picture, PictureBefore, Blurred, Noise,

    /// <summary>The joints and rivets on the skin of an aircraft.</summary>
    Panels,
    ContactShadow,

    /// <summary>For setting a texture up; no shader reads it.</summary>
    Scratch,
}
