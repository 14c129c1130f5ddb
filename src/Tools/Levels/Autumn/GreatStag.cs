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
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.
    private const string Torso = "-7.8,15.9,1.8,2 -6,15.8,2.8,3 -2.8,15.4,2.8,2.8 0.4,15.1,3,3.4 3.4,15.2,3.1,4.1 5.4,16,2.3,3.4";
    private const string Mane = "4.6,14.2,1.9,3.2 5.4,17.4,2.6,3.7 6.8,20.6,2,2.9 7.6,23.6,1.4,1.9 7.7,25.4,1.2,1.5";
    private const string Skull = "-1.3,0.5,1.2,1.3 0.5,0.7,1.75,1.75 2.4,0,1.45,1.4 4.3,-0.9,0.95,0.95";
    private const string Muzzle = "3.4,-0.8,1.12,1.05 4.9,-1.4,1.08,0.95 6.1,-1.75,0.9,0.78";
    private const string Ear = "0,0,0.3,0.25 0,1.3,0.95,0.32 0,3,0.8,0.26 0,4.3,0.12,0.12";
    private const string Scut = "0,0,0.7,0.5 -1.1,-0.7,0.95,0.65 -1.7,-2.2,0.5,0.4";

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
        Tail = Body.Part("Tail", new(0, 17, -8.1f));
        AddSkin(Tail, Scut, coat.Pale);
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

    private static void AddSkin(SceneObject parent, string ellipses, Material paint) => parent.Solid("Hull " + ellipses, default, Vector3.One, paint);
}
