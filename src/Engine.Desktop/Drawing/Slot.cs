namespace Engine.Desktop;

/// Textures that shaders read, each at a place of its own. A shader's sampler has the name of its slot.
enum Slot
{
    Heights, Ground, Detail, Shadow, Surfaces, Poses, Sprites,
    Picture, PictureBefore, Blurred, Noise, Panels, Foot,

    /// For setting a texture up; no shader reads it.
    Scratch,
}
