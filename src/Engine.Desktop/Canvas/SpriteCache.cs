using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Keeps the pictures of graphics, painted anew only when they have changed. What moves or grows keeps its picture
/// until it rests. All cores paint them.
/// </summary>
sealed class SpriteCache(GL gl) : IDisposable
{
    /// <summary>Pixels along a sheet. Without a graphics card making a large one takes long.</summary>
    const int SheetSize = 1024;

    /// <summary>Pixels beyond which a sprite gets a sheet of its own.</summary>
    const int MaxSharedSize = 640;

    /// <summary>Frames for which an unused sprite is kept.</summary>
    const int MaxUnusedFrames = 300;

    /// <summary>Fewer pixels than these are painted before other cores have woken up.</summary>
    const int MinParallelPixels = 40_000;

    readonly Dictionary<Graphic, PaintedSprite> pictures = [];
    readonly List<TextureAtlas> sheets = [];
    readonly List<(PaintedSprite To, SKPicture Strokes)> unpainted = [];
    readonly List<(PaintedSprite To, Task<SKBitmap> Picture)> photos = [];
    SpritePainter? painter;
    Game? paintedFor;
    long frameNumber;   // counts the window's pictures

    /// <summary>The sheet with the white dot.</summary>
    public TextureAtlas DotSheet
    {
        get
        {
            EnsureFirstSheet();
            return sheets[0];
        }
    }

    /// <summary>Makes the first sheet, which has the white dot, unless it is there.</summary>
    void EnsureFirstSheet()
    {
        if (sheets.Count == 0)
            AddSheet(SheetSize, SheetSize).AddDot();
    }

    /// <summary>The reading of the last photo. One core reads photos in turn, so that the others are free to draw.</summary>
    Task LastPhoto => photos.Count > 0 ? photos[^1].Picture : Task.CompletedTask;

    public void BeginFrame(Game game)
    {
        if (paintedFor != game)
        {
            paintedFor = game;
            painter = new(game);
        }

        frameNumber++;
        if (frameNumber % MaxUnusedFrames == 0)
            Forget(MaxUnusedFrames);
    }

    public PaintedSprite? Get(in Sprite sprite, float rootScale)
    {
        var kept = pictures.GetValueOrDefault(sprite.Graphic);
        var isAtRest = sprite.Transform == sprite.PreviousTransform;
        var scale = sprite.Scale;
        var pixels = sprite.PixelSize;
        if (sprite.Graphic is Backdrop)
        {
            scale = rootScale * Backdrop.ResolutionShare;
            pixels = Round(sprite.Size * rootScale * Backdrop.ResolutionShare);
        }
        else if (kept is null && MathF.Abs(scale / rootScale - 1) is > 0.001f and < 0.1f)
        {
            scale = rootScale;   // the graphic is most likely growing or shrinking to that size
            pixels = Round(sprite.Size * scale);
        }
        else if (kept != null && !isAtRest)
        {
            scale = kept.Scale;
            pixels = Round(sprite.Size * scale);
        }

        if (kept is null || kept.Version != sprite.Graphic.Version || kept.IsMirrored != sprite.IsMirrored
            || MathF.Abs(kept.Scale / scale - 1) > 0.001f || Differs(kept.PixelSize, pixels, isAtRest))
            kept = Renew(sprite, scale, pixels, kept);

        if (kept != null)
            kept.LastFrameNumber = frameNumber;

        return kept;
    }

    static Vector2 Round(Vector2 size) => new(MathF.Round(size.X), MathF.Round(size.Y));

    static bool Differs(Vector2 size, Vector2 other, bool isAtRest) => (size - other).Length() > (isAtRest ? 0.1f : 1.5f);

    PaintedSprite? Renew(in Sprite sprite, float scale, Vector2 pixels, PaintedSprite? before)
    {
        // A transparent pixel around the sprite keeps its neighbours in the sheet out when it stands between two pixels of the window.
        var margin = (int)MathF.Ceiling(sprite.Bleed * scale) + 1;
        var width = (int)MathF.Ceiling(pixels.X) + 2 * margin;
        var height = (int)MathF.Ceiling(pixels.Y) + 2 * margin;
        var staysInPlace = (before?.Place.Width, before?.Place.Height) == (width, height);   // as when footage shows its next picture
        if (before != null && !staysInPlace)
            Remove(sprite.Graphic, before);

        if (pixels.X < 1 || pixels.Y < 1)
            return null;

        var found = staysInPlace ? (before!.Sheet, before.Place) : FindPlace(width, height);
        if (found is null)
            return null;

        var (sheet, place) = found.Value;
        before?.IsGone = true;
        var made = new PaintedSprite(sheet, place, sprite.Graphic.Version, scale, pixels, sprite.IsMirrored, margin)
        {
            WaitsForBackground = sprite.Graphic is Backdrop,

            // A photo that changes its size is painted at once, or it would vanish until it is read again
            IsPhoto = sprite.IsPhoto && (before is null || staysInPlace),
            IsFilled = staysInPlace && before!.IsFilled,
        };
        if (!made.WaitsForBackground)
            Paint(sprite, made);

        pictures[sprite.Graphic] = made;
        return made;
    }

    /// <summary>Records a sprite's strokes. Its picture goes to the graphics card with the next Upload, or as soon as the photo is read.</summary>
    public void Paint(in Sprite sprite, PaintedSprite painted, Func<SKImage>? behind = null)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(painted.Place.Width, painted.Place.Height));
        canvas.Translate(painted.Margin, painted.Margin);
        painter!.Paint(sprite, canvas, painted.Scale, painted.PixelSize, behind);
        painted.WaitsForBackground = false;
        var strokes = recorder.EndRecording();
        if (painted.IsPhoto)
            photos.Add((painted, LastPhoto.ContinueWith(_ => Paint(painted, strokes), TaskScheduler.Default)));
        else
            unpainted.Add((painted, strokes));
    }

    static SKBitmap Paint(PaintedSprite painted, SKPicture strokes)
    {
        var picture = new SKBitmap(new SKImageInfo(painted.Place.Width, painted.Place.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(picture);
        using (strokes)
            canvas.DrawPicture(strokes);

        return picture;
    }

    public void Upload()
    {
        if (unpainted.Count > 0)
            PaintFresh();

        while (photos.Count > 0 && photos[0].Picture.IsCompleted)
        {
            Fill(photos[0].To, photos[0].Picture.Result);
            photos.RemoveAt(0);
        }
    }

    /// <summary>Paints new sprites on all cores: a new screen has hundreds. A core that starts late finds none left.</summary>
    void PaintFresh()
    {
        var bitmaps = new SKBitmap?[unpainted.Count];
        var next = -1;
        var done = 0;
        if (unpainted.Sum(item => item.To.Place.Width * item.To.Place.Height) > MinParallelPixels)
            for (var core = 1; core < Environment.ProcessorCount; core++)
                Task.Run(PaintNext);

        PaintNext();
        SpinWait.SpinUntil(() => Volatile.Read(ref done) == bitmaps.Length);
        foreach (var (i, (painted, _)) in unpainted.Index())
            if (bitmaps[i] is { } bitmap)
                Fill(painted, bitmap);

        unpainted.Clear();

        void PaintNext()
        {
            var i = Interlocked.Increment(ref next);
            while (i < bitmaps.Length)
            {
                try
                {
                    bitmaps[i] = Paint(unpainted[i].To, unpainted[i].Strokes);
                }
                finally
                {
                    Interlocked.Increment(ref done);   // also when memory runs out, or the game would wait for ever
                }

                i = Interlocked.Increment(ref next);
            }
        }
    }

    static void Fill(PaintedSprite painted, SKBitmap picture)
    {
        if (!painted.IsGone)
            painted.Sheet.Fill(painted.Place, picture);

        painted.IsFilled = true;
        picture.Dispose();
    }

    (TextureAtlas, AtlasRegion)? FindPlace(int width, int height)
    {
        if (Math.Max(width, height) > gl.GetInteger(GetPName.MaxTextureSize))
            return null;

        EnsureFirstSheet();
        if (width > MaxSharedSize || height > MaxSharedSize)
            return Allocate(AddSheet(width, height), width, height);

        if (FindFreePlace(width, height) is { } place)
            return place;

        Forget(olderThan: 2);
        ForgetHidden();
        return FindFreePlace(width, height) ?? Allocate(AddSheet(SheetSize, SheetSize), width, height);
    }

    (TextureAtlas, AtlasRegion)? FindFreePlace(int width, int height)
    {
        foreach (var sheet in sheets)
            if (sheet.Shelves.Allocate(width, height) is { } place)
                return (sheet, place);

        return null;
    }

    static (TextureAtlas, AtlasRegion) Allocate(TextureAtlas sheet, int width, int height) => (sheet, sheet.Shelves.Allocate(width, height)!.Value);

    TextureAtlas AddSheet(int width, int height)
    {
        var sheet = new TextureAtlas(gl, width, height);
        sheets.Add(sheet);
        return sheet;
    }

    void Forget(int olderThan)
    {
        foreach (var (graphic, picture) in pictures)
            if (picture.LastFrameNumber < frameNumber - olderThan)
                Remove(graphic, picture);
    }

    /// <summary>Gives back the places of graphics that the game no longer shows, such as those of the screen before.</summary>
    void ForgetHidden()
    {
        var shown = new HashSet<Graphic>();
        foreach (ref readonly var sprite in paintedFor!.Canvases.Sprites.All)
            shown.Add(sprite.Graphic);

        foreach (var (graphic, picture) in pictures)
            if (!shown.Contains(graphic))
                Remove(graphic, picture);
    }

    void Remove(Graphic graphic, PaintedSprite picture)
    {
        pictures.Remove(graphic);
        picture.IsGone = true;
        picture.Sheet.Shelves.GiveBack(picture.Place);
        if (!picture.Sheet.Shelves.AreEmpty || IsOnlySpare(picture.Sheet))
            return;

        sheets.Remove(picture.Sheet);
        picture.Sheet.Dispose();
    }

    /// <summary>One empty sheet stays for the next screen, which would have to wait for a new one.</summary>
    bool IsOnlySpare(TextureAtlas sheet) =>
        IsShared(sheet) && !sheets.Exists(other => other != sheet && IsShared(other) && other.Shelves.AreEmpty);

    static bool IsShared(TextureAtlas sheet) => sheet.Size == new Vector2(SheetSize);

    public void Dispose()
    {
        foreach (var sheet in sheets)
            sheet.Dispose();
    }
}
