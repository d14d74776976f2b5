using SkiaSharp;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Also colours the pictures and texts of its object, and those of its direct children when an animation wants it.</summary>
public sealed class Q_Animator_UGUI : Q_Animator
{
    List<Graphic> ownGraphics = [];
    List<Graphic> childGraphics = [];

    protected override void OnCreated()
    {
        ownGraphics = Owner.GetAll<Graphic>();
        childGraphics = [.. Owner.Children.SelectMany(child => child.GetAll<Graphic>())];
        base.OnCreated();
    }

    protected override void AnimateColor(Q_Animation animation, float progress)
    {
        if (!animation.animColor.animate && !animation.animateChildrenColor)
            return;

        var colour = animation.ColorAt(progress) * 255;
        if (animation.animColor.animate)
            ownGraphics.ForEach(Paint);

        if (animation.animateChildrenColor)
            childGraphics.ForEach(Paint);

        void Paint(Graphic graphic)
        {
            if (graphic is Image image)
                image.Colour = Mix(image.Colour);
            else if (graphic is Text text)
                text.Colour = Mix(text.Colour);
        }

        SKColor Mix(SKColor old) => animation.animateAlphaOnly
            ? old.WithAlpha((byte)colour.W)
            : new((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)colour.W);
    }
}
