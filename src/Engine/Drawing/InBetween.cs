using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Frame interpolation, for screens whose refresh rate is no multiple of 60. Keeps the draw commands of the last frame, and draws moving objects
/// between their positions in the last two frames.
/// </summary>
internal static class InBetween
{
    // An object that moves further than this within a frame, in world units, has jumped, so its position is not interpolated.
    private const float MaxWay = 2;

    private static readonly List<Call> Calls = [];
    private static readonly List<DrawPass> Passes = [];
    private static int passCount;
    private static bool isKeeping;

    public static bool IsOn
    {
        get;
        set
        {
            field = value;
            if (!value) Forget();
        }
    }

    /// <summary>The number of the next frame that is drawn. Objects that move now appear at their new position in that frame.</summary>
    public static long NextPicture { get; private set; }

    /// <summary>Returns whether an object may have moved smoothly between the two positions within one frame.</summary>
    public static bool IsNear(Vector3 from, Vector3 to) => Vector3.DistanceSquared(from, to) < MaxWay * MaxWay;

    /// <summary>
    /// Returns the previous transform for interpolation. After a large rotation, such as a turn of the line's head, the new rotation is used at once.
    /// </summary>
    public static Matrix4x4 Origin(in Matrix4x4 from, in Matrix4x4 to)
    {
        return PointAlike(from.X, to.X) && PointAlike(from.Y, to.Y) ? from : to with { W = from.W };

        static bool PointAlike(Vector4 a, Vector4 b) =>
            Vector4.Dot(a, b) is >= 0 and var product && product * product >= 0.75f * a.LengthSquared() * b.LengthSquared();
    }

    /// <summary>Begins a new frame. Records its draw commands if interpolation is on.</summary>
    public static void Begin()
    {
        Forget();
        isKeeping = IsOn;
    }

    public static void End()
    {
        isKeeping = false;
        NextPicture++;
    }

    public static void Draw(DrawPass pass)
    {
        if (!isKeeping)
        {
            Painter.Device.Draw(pass);
            return;
        }

        if (passCount == Passes.Count) Passes.Add(new());
        var kept = Passes[passCount++];
        kept.Take(pass);
        Calls.Add(new() { Pass = kept });
    }

    public static void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended)
    {
        if (isKeeping) Calls.Add(new() { Source = source, Target = target, Area = area, Material = material, IsBlended = isBlended });
        else Painter.Device.Copy(source, target, area, material, isBlended);
    }

    /// <summary>Draws the recorded frame. Moving objects appear at `share` of their movement since the frame before it, 0 to 1.</summary>
    public static void Show(float share)
    {
        foreach (var call in Calls)
        {
            if (call.Pass is { } pass)
            {
                pass.Motion.GoTo(share, pass);
                Painter.Device.Draw(pass);
            }
            else
            {
                Painter.Device.Copy(call.Source!, call.Target, call.Area, call.Material, call.IsBlended);
            }
        }
    }

    private static void Forget()
    {
        Calls.Clear();
        for (var i = 0; i < passCount; i++) Passes[i].Clear();
        passCount = 0;
    }

    private readonly struct Call
    {
        public DrawPass? Pass { get; init; }
        public Texture? Source { get; init; }
        public RenderTexture? Target { get; init; }
        public PixelArea Area { get; init; }
        public Material? Material { get; init; }
        public bool IsBlended { get; init; }
    }
}
