namespace Engine.Desktop;

enum ModelMotion { Still, Moving }

/// <summary>What is to be drawn: a game's scene at a moment between the frame before (0) and the last one (1).</summary>
readonly record struct InterpolatedScene(DrawList Drawing, float Interpolation, float Time)
{
    /// <summary>A number that changes when one of the still models, or of the moving ones, comes, goes, moves or gets another shape.</summary>
    public long ComputeSignature(bool isMoving)
    {
        var sum = 0L;
        foreach (var model in Drawing.Models)
            if (model.Moves == isMoving && model.CastsShadow && model.Mesh is { } mesh)
                sum += HashCode.Combine(mesh, model.Transform.M11, model.Transform.M13, model.Transform.M41, model.Transform.M42, model.Transform.M43);

        return sum;
    }
}
