using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant with wild white hair who leads the orchestra. His origin is at his waist, and he faces the player.</summary>
/// <param name="Coat">The material of his tailcoat.</param>
/// <param name="Linen">The material of his hair, his shirt and his gloves.</param>
/// <param name="Varnish">The material of wooden instruments.</param>
/// <param name="Ink">The material of his pupils and his shoes.</param>
/// <param name="Cues">The moments at which his face and arms react; null if they never do.</param>
/// <param name="IsShadow">Whether he consists of the parts that are visible in a shadow.</param>
internal sealed partial record Conductor(Material Coat, Material Linen, Material Skin, Material Silk, Material Varnish, Material Ink, ConductorCues? Cues = null,
    bool IsShadow = false)
{
    // Bodies whose ellipses are small get fewer corners. So the large bodies are built small, and then enlarged by this factor.
    private const float Enlarged = 2.5f;

    // Smooth bodies, as ellipses: the position along the body and across it, and half the width and half the height there.
    private const string Trunk = "Hull 0,-0.24 0.92,0.68 0,1.6 1.08,0.76 0,3.04 1.36,0.76 0,3.84 1.16,0.64 0,4.28 0.48,0.4";
    private const string Lower = "Hull 0,0.16 0.88,0.64 0,-0.7 1,0.7 0,-1.4 1.1,0.75";
    private const string Tail = "Hull 0.7,1 1.6,0.9 1.4,-1.4 1.5,0.5 1.7,-3.4 0.9,0.3";
    private const string Shirt = "Hull -0.44,0.64 0.12,0.24 -0.52,2 0.44,0.36 -0.52,3.44 0.68,0.36 -0.28,4.16 0.44,0.28";
    private const string Lapel = "Hull -1.6,1 0.35,0.3 -2,4.4 0.5,0.32 -2.05,7.4 0.62,0.34 -1.5,9.9 0.5,0.3";

    /// <summary>Builds the conductor while he leads with both arms. With each leap of the tune, both hands shoot out as far as the tune leaps.</summary>
    /// <param name="last">
    /// The times in seconds from which the arms stay as long as the widest leap, and from which they reach out of the picture; null if they never do.
    /// </param>
    /// <param name="hasLegs">Whether the level adds legs, so that the body ends at the waist.</param>
    public SceneObject Leads(double from, float beat, int beats, (double Spans, double Leaves)? last = null, bool hasLegs = false)
    {
        var piece = Stands(from, beat, beats, hasLegs: hasLegs);
        var leaps = LeapsBetween(from, Math.Min(from + beat * beats, last?.Spans - 0.1 ?? double.MaxValue));
        foreach (var side in new[] { -1, 1 }) AddLongArm(piece, side, from, beat, beats, leaps, last);
        return piece;
    }

    /// <summary>Builds a conductor who stands still, with his arms spread.</summary>
    /// <param name="reach">How much longer his arms are than usual, in units of the conductor.</param>
    /// <param name="forward">The angle in degrees by which his arms reach forward.</param>
    public SceneObject Poses(float reach, float forward)
    {
        var piece = Leads(0, beat: 1, beats: 2);
        foreach (var motion in piece.FindAll<TimeAnimator>(includeInactive: true)) motion.RemoveNow();
        foreach (var arm in piece.Children.Where(static part => part.Name == "Arm"))
        {
            var side = MathF.Sign(arm.Transform.LocalPosition.X);
            arm.Transform.LocalEulerAngles = new(0, side * forward, 0);
            arm.Child("Sleeve")!.Transform.LocalScale = new(1 + reach / ArmLength, 1, 1);
            arm.Child("Hand")!.Transform.LocalPosition = new(side * reach, 0, 0);
        }

        return piece;
    }

    /// <summary>Builds the conductor without arms. His head sways in time with the music around the angle `tilt`.</summary>
    public SceneObject Stands(double from, float beat, int beats, float tilt = 0, bool hasLegs = false)
    {
        var piece = new SceneObject("Conductor");
        var body = piece.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid(Trunk, default, new(Enlarged), Coat);
        if (!hasLegs) body.Solid(Lower, default, new(Enlarged), Coat);
        if (!IsShadow) AddClothes(body, hasLegs);
        AddHead(piece, new(0, 11, 0), tilt, from, from + beat * beats).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        return piece;
    }

    private void AddClothes(SceneObject body, bool hasTails)
    {
        body.Solid(Shirt, default, new(Enlarged), Linen);
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid(Lapel, new(side * 1.35f, 0, 0), Vector3.One, Coat, new(0, 0, side * -6));
            if (hasTails) body.Solid(Tail, new(side * 1.2f, 0, 0), Vector3.One, Coat, new(0, 0, side * 8));
            body.Solid("Sphere 10", new(side * 0.95f, 10.1f, -1.7f), new(1.7f, 1.3f, 0.8f), Silk, new(0, 0, side * 10));
        }

        body.Solid("Sphere 8", new(0, 10.1f, -1.9f), new(0.7f, 0.8f, 0.8f), Silk);
    }

    /// <summary>Builds a hammer of a piano that stands upright, with its head pointing to this side.</summary>
    public SceneObject Hammer(int side)
    {
        const string felt = "Hull -3,25.5 2.4,4.2 2,25.5 2.6,4.6 8,25.5 2.4,4.2 12.6,25.5 1.5,2";
        var piece = new SceneObject("Hammer");
        piece.Add<StaticObjectsContainer>();
        piece.Solid("Cylinder 16", new(0, 12, 0), new(1.7f, 26, 1.7f), Varnish);
        piece.Solid(felt, default, Vector3.One, Linen, new(0, side * 90, 0));
        piece.Solid("Hull -3.4,25.5 1.5,2.6 2,25.5 1.5,2.6 9,25.5 1,1.2", new(0, 0, -1.6f), Vector3.One, Silk, new(0, side * 90, 0));
        return piece;
    }
}
