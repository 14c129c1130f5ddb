using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A giant stag whose antlers carry the leaves of an autumn wood. The stag looks towards +z and stands on the ground, with its belly above the origin. It is
/// about 32 units high. Add motions to its parts, and place <see cref="Piece"/>.
/// </summary>
internal sealed partial class GreatStag
{
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height. They have a quarter of their size, because small hulls
    // have fewer corners.
    private const string Torso = "-1.95,3.98,0.45,0.5 -1.5,3.95,0.7,0.75 -0.7,3.85,0.7,0.7 0.1,3.77,0.75,0.85 0.85,3.8,0.775,1.02 1.35,4,0.575,0.85";
    private const string Mane = "1.15,3.55,0.475,0.8 1.35,4.35,0.65,0.925 1.7,5.15,0.5,0.725 1.9,5.9,0.35,0.475 1.93,6.35,0.3,0.375";
    private const string Skull = "-0.325,0.125,0.3,0.325 0.125,0.175,0.438,0.438 0.6,0,0.362,0.35 1.07,-0.225,0.237,0.237";
    private const string Muzzle = "0.85,-0.2,0.28,0.263 1.23,-0.35,0.27,0.237 1.52,-0.438,0.225,0.195";
    private const string Ear = "0,0,0.075,0.0625 0,0.325,0.237,0.08 0,0.75,0.2,0.065 0,1.07,0.03,0.03";
    private const string Scut = "0,0,0.175,0.125 -0.275,-0.175,0.237,0.163 -0.425,-0.55,0.125,0.1";

    // The limbs hang down from the joint at their origin.
    private const string Arm = "0.05,0.45,0.325,0.525 0.025,-0.2,0.287,0.375 0,-1.3,0.175,0.19";
    private const string Shin = "0,0,0.175,0.195 0,-0.8,0.125,0.135 0,-1.65,0.15,0.165";
    private const string Thigh = "0.15,0.4,0.4,0.7 0.05,-0.3,0.338,0.525 -0.375,-1.35,0.175,0.205";
    private const string Hock = "0,0,0.175,0.205 0.125,-0.75,0.125,0.135 0.25,-1.6,0.15,0.165";

    private const float HullScale = 4;

    private readonly StagCoat coat;
    private readonly bool hasLooseLeaves;

    /// <param name="hasLooseLeaves">Whether single leaves can move. Otherwise, each tuft is drawn as a whole, which is faster.</param>
    public GreatStag(StagCoat coat, bool hasLooseLeaves = false)
    {
        this.coat = coat;
        this.hasLooseLeaves = hasLooseLeaves;
        Piece = new("Great stag");
        Body = Piece.Part("Body", default);
        AddSkin(Body, Torso, coat.Hide);
        Tail = Body.Part("Tail", new(0, 17, -8.1f));
        AddSkin(Tail, Scut, coat.Pale);
        FrontLegs = [AddLeg(new(-1.7f, 13, 3.6f), Arm, Shin, new(0, -5.2f, 0)), AddLeg(new(1.7f, 13, 3.6f), Arm, Shin, new(0, -5.2f, 0))];
        HindLegs = [AddLeg(new(-1.7f, 13, -6), Thigh, Hock, new(0, -5.4f, -1.5f)), AddLeg(new(1.7f, 13, -6), Thigh, Hock, new(0, -5.4f, -1.5f))];
        Neck = Body.Part("Neck", new(0, 15, 4));
        // The skin of the neck is drawn relative to the feet. A longer neck would look like that of a giraffe.
        const float shorter = 0.72f, wider = 1.15f;
        var throat = Neck.Part("Throat", new(0, -15 * shorter, -4 * wider));
        throat.Transform.LocalScale = new(wider, shorter, wider);
        AddSkin(throat, Mane, coat.Mane);
        Head = Neck.Part("Head", new(0, 11.4f * shorter, 4.6f));
        AddFace();
        foreach (var side in new[] { -1, 1 }) AddAntler(side);
    }

    public SceneObject Piece { get; }

    /// <summary>The body with neck, head and legs.</summary>
    public SceneObject Body { get; }

    /// <summary>The neck with the head. It turns about the shoulders.</summary>
    public SceneObject Neck { get; }

    public SceneObject Head { get; }

    public SceneObject Tail { get; }

    public List<SceneObject> Ears { get; } = [];

    public List<SceneObject> Eyes { get; } = [];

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
            Ears.Add(Head.Part("Ear", new(1.25f * side, 1.2f, -0.9f), new(-22, 0, -70 * side)));
            AddSkin(Ears[^1], Ear, coat.Hide);
        }
    }

    // Adds a dark eye with a spark that follows the line, in a pale ring of fur.
    private void AddEye(int side)
    {
        var socket = Head.Part("Eye", new(1.22f * side, 0.75f, 1.6f));
        Eyes.Add(socket);
        socket.Solid("Sphere 12", new(-0.12f * side, 0, 0), new(1.5f, 1.9f, 1.9f), coat.Pale);
        var ball = socket.Part("Ball", new(0.1f * side, 0, 0.1f));
        ball.Solid("Sphere 12", default, new(1.42f), coat.Horn);
        ball.Solid("Sphere 8", new(0.2f, 0.3f, 0.52f), new(0.42f), coat.White);
        ball.Add<LookAtHero>(static look => look.hero = true);
    }

    private static void AddSkin(SceneObject parent, string ellipses, Material paint) => parent.Solid("Hull " + ellipses, default, new(HullScale), paint);
}
