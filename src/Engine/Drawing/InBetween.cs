using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Frame interpolation: pictures between two frames, for screens whose rate is no multiple of the
/// game's: what a frame draws is kept instead, and drawn as often
/// as the screen asks, with everything on its way from the frame before.
/// </summary>
internal static class InBetween
{
    // A thing that goes further within a frame has jumped: it is shown where it is.
    private const float LongestWay = 2;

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

    /// <summary>Number of the picture that comes next: what moves now does so on the way to it.</summary>
    public static long NextPicture { get; private set; }

    /// <summary>Whether something may have glided from one place to the other within a frame.</summary>
    public static bool IsNear(Vector3 from, Vector3 to) => Vector3.DistanceSquared(from, to) < LongestWay * LongestWay;

    /// <summary>Where something comes from that has glided on; what has turned by much, as the head of the line does, shows its new side at once.</summary>
    public static Matrix4x4 Origin(in Matrix4x4 from, in Matrix4x4 to)
    {
        return PointAlike(from.X, to.X) && PointAlike(from.Y, to.Y) ? from : to with { W = from.W };

        static bool PointAlike(Vector4 a, Vector4 b) =>
            Vector4.Dot(a, b) is >= 0 and var product && product * product >= 0.75f * a.LengthSquared() * b.LengthSquared();
    }

    /// <summary>From here on the frame's picture is put together.</summary>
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

    /// <summary>Draws the last frame's picture with everything at a share of its way from the one before.</summary>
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
