using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>An exhibit on a polished floor: everything is drawn mirrored below it, then the floor over that, not quite opaque.</summary>
sealed class HangarLayer : IDisposable
{
    const int ContactShadowSize = 256;
    static readonly Matrix4x4 mirror = Matrix4x4.CreateScale(1, -1, 1);

    readonly GL gl;
    readonly ModelLayer models;
    readonly ViewBuffer cameraUniforms;
    readonly ModelShader exhibit;
    readonly ModelShader room;
    readonly ModelShader outline;
    readonly Shader floor;
    readonly Shader blurShader;
    readonly InstancedSquare square;
    readonly Texture panels;
    readonly Texture detail;
    readonly RenderTarget contactShadow;
    readonly RenderTarget contactShadowScratch;

    /// <summary>X and Z of a corner, and the length of a side, in metres.</summary>
    readonly List<Vector4> floorSquare = [new(-19, -22, 42, 0)];
    readonly uint emptyVertexArray;
    long drawnSignature;

    public HangarLayer(GL gl, ModelLayer models, ViewBuffer cameraUniforms, HangarPatterns patterns)
    {
        this.gl = gl;
        this.models = models;
        this.cameraUniforms = cameraUniforms;
        exhibit = new(gl, "hangar.vert", "exhibit.frag");
        room = new(gl, "hangar.vert", "room.frag");
        outline = new(gl, "outline.vert", "outline.frag");
        floor = new(gl, "floor.vert", "floor.frag");
        blurShader = new(gl, "picture.vert", "blur.frag");
        square = new(gl, quads: 16, from: 0, to: 1, attributeCount: 1);
        panels = new(gl, PanelLines.Size, PanelLines.Size, patterns.Panels, Sampling.Repeats | Sampling.Mipmaps);
        detail = new(gl, GroundDetail.Size, GroundDetail.Size, patterns.Floor,
            Sampling.Repeats | Sampling.Mipmaps);
        contactShadow = new(gl, ContactShadowSize, ContactShadowSize, hasDepth: false);
        contactShadowScratch = new(gl, ContactShadowSize, ContactShadowSize, hasDepth: false);
        emptyVertexArray = gl.GenVertexArray();
    }

    /// <summary>Draws the shade under the exhibits: their outline from above, blurred.</summary>
    public void UpdateFloorShadow(in InterpolatedScene scene)
    {
        var signature = scene.ComputeSignature(isMoving: true);
        if (signature == drawnSignature)
            return;

        drawnSignature = signature;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        contactShadow.Bind();
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        models.Draw(scene, Frustum.Everything, ModelMotion.Moving, outline);

        gl.BindVertexArray(emptyVertexArray);
        blurShader.Use();
        foreach (var width in new[] { 1f, 1.6f, 2.4f })
        {
            Blur(contactShadow, contactShadowScratch, new(width / ContactShadowSize, 0));
            Blur(contactShadowScratch, contactShadow, new(0, width / ContactShadowSize));
        }

        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
    }

    void Blur(RenderTarget from, RenderTarget to, Vector2 stride)
    {
        to.Bind();
        from.Picture!.Bind(TextureSlot.Picture);
        blurShader.Set("stride", stride);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Draw(in InterpolatedScene scene, in Frustum frustum, ViewBlock view)
    {
        panels.Bind(TextureSlot.Panels);
        detail.Bind(TextureSlot.Detail);
        contactShadow.Picture!.Bind(TextureSlot.ContactShadow);
        DrawThings(scene, frustum);

        cameraUniforms.Set(view.Mirror(mirror));
        gl.FrontFace(FrontFaceDirection.CW);
        DrawThings(scene, frustum.Mirrored);
        gl.FrontFace(FrontFaceDirection.Ccw);
        cameraUniforms.Set(view);

        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.One);
        floor.Use();
        square.Draw(floorSquare);
        gl.Disable(EnableCap.Blend);
    }

    void DrawThings(in InterpolatedScene scene, in Frustum frustum)
    {
        models.Draw(scene, frustum, ModelMotion.Moving, exhibit);
        models.Draw(scene, frustum, ModelMotion.Still, room);
    }

    public void Dispose()
    {
        foreach (var part in new IDisposable[] { exhibit, room, outline, floor, blurShader, panels, detail, contactShadow, contactShadowScratch })
            part.Dispose();

        gl.DeleteVertexArray(emptyVertexArray);
    }
}
