using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A giant stag whose antlers carry the leaves of an autumn wood. The stag looks towards +z and stands on the ground, with its belly above the origin. It is
/// about 32 units high. Add motions to its parts, and place <see cref="Piece"/>.
/// </summary>
internal sealed class GreatStag
{
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.
    private const string Torso = "-7.8,15.9,1.8,2 -6,15.8,2.8,3 -2.8,15.4,2.8,2.8 0.4,15.1,3,3.4 3.4,15.2,3.1,4.1 5.4,16,2.3,3.4";
    private const string Mane = "4.6,14.2,1.9,3.2 5.4,17.4,2.6,3.7 6.8,20.6,2,2.9 7.6,23.6,1.4,1.9 7.7,25.4,1.2,1.5";
    private const string Skull = "-1.3,0.5,1.2,1.3 0.5,0.7,1.75,1.75 2.4,0,1.45,1.4 4.3,-0.9,0.95,0.95";
    private const string Muzzle = "3.4,-0.8,1.12,1.05 4.9,-1.4,1.08,0.95 6.1,-1.75,0.9,0.78";
    private const string Ear = "0,0,0.3,0.25 0,1.3,0.95,0.32 0,3,0.8,0.26 0,4.3,0.12,0.12";
    private const string Tail = "0,0,0.7,0.5 -1.1,-0.7,0.95,0.65 -1.7,-2.2,0.5,0.4";

    // The limbs hang down from the joint at their origin.
    private const string Arm = "0.2,1.8,1.3,2.1 0.1,-0.8,1.15,1.5 0,-5.2,0.7,0.76";
    private const string Shin = "0,0,0.7,0.78 0,-3.2,0.5,0.54 0,-6.6,0.6,0.66";
    private const string Thigh = "0.6,1.6,1.6,2.8 0.2,-1.2,1.35,2.1 -1.5,-5.4,0.7,0.82";
    private const string Hock = "0,0,0.7,0.82 0.5,-3,0.5,0.54 1,-6.4,0.6,0.66";

    private readonly StagCoat coat;

    public GreatStag(StagCoat coat)
    {
        this.coat = coat;
        Piece = new("Great stag");
        Body = Piece.Part("Body", default);
        AddSkin(Body, Torso, coat.Hide);
        AddSkin(Body.Part("Tail", new(0, 17, -8.1f)), Tail, coat.Pale);
        FrontLegs = [AddLeg(new(-1.7f, 13, 3.6f), Arm, Shin, new(0, -5.2f, 0)), AddLeg(new(1.7f, 13, 3.6f), Arm, Shin, new(0, -5.2f, 0))];
        HindLegs = [AddLeg(new(-1.7f, 13, -6), Thigh, Hock, new(0, -5.4f, -1.5f)), AddLeg(new(1.7f, 13, -6), Thigh, Hock, new(0, -5.4f, -1.5f))];
        Neck = Body.Part("Neck", new(0, 15, 4));
        var throat = Neck.Part("Throat", new(0, -15, -4));
        AddSkin(throat, Mane, coat.Mane);
        Head = Neck.Part("Head", new(0, 11.4f, 4.3f));
        AddFace();
        foreach (var side in new[] { -1, 1 }) AddAntler(side);
    }

    public SceneObject Piece { get; }

    /// <summary>The body with neck, head and legs.</summary>
    public SceneObject Body { get; }

    /// <summary>The neck with the head. It turns about the shoulders.</summary>
    public SceneObject Neck { get; }

    public SceneObject Head { get; }

    /// <summary>Both antlers. Nothing on them rotates but their leaves.</summary>
    public List<SceneObject> Antlers { get; } = [];

    /// <summary>The tufts of leaves on both antlers.</summary>
    public List<SceneObject> Tufts { get; } = [];

    /// <summary>All leaves. Each one stands upright in its part and faces the player.</summary>
    public List<SceneObject> Leaves { get; } = [];

    public SceneObject[] FrontLegs { get; }

    public SceneObject[] HindLegs { get; }

    private SceneObject AddLeg(Vector3 joint, string upper, string lower, Vector3 knee)
    {
        var leg = Body.Part("Leg", joint);
        AddSkin(leg, upper, coat.Hide);
        var shin = leg.Part("Shin", knee);
        AddSkin(shin, lower, coat.Mane);
        var foot = lower == Hock ? 0.9f : 0;
        shin.Solid("Stump 8", new(0, -6.8f - 0.1f * foot, foot + 0.15f), new(1.5f, 1.2f, 1.9f), coat.Horn);
        return leg;
    }

    private void AddFace()
    {
        AddSkin(Head, Skull, coat.Hide);
        AddSkin(Head, Muzzle, coat.Pale);
        Head.Solid("Sphere 10", new(0, -1.2f, 6.7f), new(1.3f, 0.95f, 1), coat.Horn);
        foreach (var side in new[] { -1, 1 })
        {
            AddEye(side);
            AddSkin(Head.Part("Ear", new(1.25f * side, 1.2f, -0.9f), new(-22, 0, -70 * side)), Ear, coat.Hide);
        }
    }

    // Adds a dark eye with a spark that follows the line, in a pale ring of fur.
    private void AddEye(int side)
    {
        var socket = Head.Part("Eye", new(1.22f * side, 0.75f, 1.6f));
        socket.Solid("Sphere 12", new(-0.12f * side, 0, 0), new(1.5f, 1.9f, 1.9f), coat.Pale);
        var ball = socket.Part("Ball", new(0.1f * side, 0, 0.1f));
        ball.Solid("Sphere 12", default, new(1.42f), coat.Horn);
        ball.Solid("Sphere 8", new(0.2f, 0.3f, 0.52f), new(0.42f), coat.White);
        ball.Add<LookAtHero>(static look => look.hero = true);
    }

    private void AddAntler(int side)
    {
        var antler = Head.Part("Antler", new(0.85f * side, 1.9f, -0.3f), new(0, 0, -44 * side));
        Antlers.Add(antler);
        AddSkin(antler, Beam, coat.Horn);
        foreach (var (along, turn, tine) in Tines)
        {
            var place = MeshShapes.OnHull(Beam, along, 0, 0);
            AddSkin(antler.Part("Tine", place, new(0, turn * side, 0)), tine, coat.Horn);
        }

        foreach (var (i, (place, size)) in Crown.Index()) AddTuft(antler, new(side * place.X, place.Y, place.Z), size, 20 + 10 * side + i);
    }

    private const string Beam = "0,-0.4,0.78,0.78 -0.9,2.6,0.68,0.68 -1.2,6,0.56,0.56 -0.6,9.6,0.42,0.42 0.8,13,0.2,0.2";
    private const string Long = "0,0,0.45,0.45 1.6,0.9,0.38,0.38 3.2,2.8,0.3,0.3 3.8,5.2,0.14,0.14";
    private const string Short = "0,0,0.4,0.4 1.2,0.9,0.32,0.32 2.2,2.6,0.14,0.14";

    private static readonly (float Along, float Turn, string Shape)[] Tines =
        [(0.5f, 20, Short), (1.3f, -80, Long), (2, 30, Long), (2.2f, 190, Long), (2.9f, -90, Long), (3.1f, 80, Short)];

    private static readonly (Vector3 Place, float Size)[] Crown =
    [
        (new(0.2f, 14.4f, 0.8f), 2.4f), (new(-4.6f, 9.4f, -0.6f), 2.4f), (new(-4.2f, 15, 0.4f), 2.4f), (new(2.6f, 8.6f, 2.6f), 2.1f),
        (new(-0.6f, 11.2f, -5), 2.2f), (new(4, 12.6f, -0.6f), 2.1f),
    ];

    // Adds a tuft of overlapping maple leaves, which always faces the camera.
    private void AddTuft(SceneObject antler, Vector3 place, float size, int number)
    {
        const int leaves = 5;
        Tufts.Add(antler.Part("Tuft", place));
        var tuft = Tufts[^1].Part("Faces the player", default);
        tuft.Add<LookAtHero>(static look => look.camera = true);
        for (var i = 0; i < leaves; i++)
        {
            // The last leaf lies in front of the others, in the middle.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / (leaves - 1) + number);
            var away = i == leaves - 1 ? default : new Vector3(cos, sin, 0) * 0.95f * size;
            var leaf = tuft.Part("Place", away + new Vector3(0, 0, 0.16f * i), new(0, 0, MathF.Atan2(-away.X, away.Y) * Maths.Degrees + 50 * Any(number, i) - 25)).Part("Leaf", default);
            Leaves.Add(leaf);
            foreach (var half in new[] { -1, 1 })
                leaf.Solid("Card " + GreatLeaf.Half, default, new Vector3(half, 1, 1) * size, coat.Leaves[(i == leaves - 1 ? 0 : 1 + (number + i) % 2) + (half < 0 ? 0 : 1)], new(-90, 0, 0));
        }
    }

    private static void AddSkin(SceneObject parent, string ellipses, Material paint) => parent.Solid("Hull " + ellipses, default, Vector3.One, paint);
}
