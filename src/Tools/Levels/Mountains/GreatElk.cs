using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// An elk in a knitted scarf. It looks towards -z and stands on the ground, with its front feet at z = 0. It is about 35 units high, with antlers. Add
/// motions and loads to its parts, then take <see cref="Piece"/>.
/// </summary>
internal sealed partial class GreatElk
{
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.
    private const string Torso = "-2.2,14.6,3.4,2.9 -0.6,15.2,4.7,4.2 2.6,16,5.1,4.8 6,15.4,4.7,4.1 9.4,14.9,4.6,3.8 12,14.6,3.4,3";
    private const string Back = "-0.4,18.2,2.4,1.2 2.4,19.4,3.7,1.4 6,18.5,3.7,1.4 9.6,17.5,3.4,1.4 11.8,16.6,2.2,1.2";
    private const string Throat = "1,16,3.2,3.6 -1.2,18.6,2.6,2.8 -2.8,21.4,2,2.1";
    private const string Skull = "1.5,2.5,1.5,1.2 0.3,1.5,2.3,1.9 -0.8,-0.6,2.2,2 -1.7,-2.6,1.9,1.8 -2.4,-4.2,2,1.8";
    private const string Nose = "-1.5,-2.6,1.9,1.8 -2.3,-4,2.6,2.1 -2.9,-5.5,2.65,2 -3.1,-6.4,2.2,1.6";
    private const string Thigh = "0.4,2.2,1.5,2.2 0.1,-1,1.4,1.7 -0.1,-5.8,0.8,0.9";
    private const string Shin = "-0.1,0.2,0.84,0.94 0,-2.6,0.6,0.68 0,-5.2,0.74,0.8";
    private const string Beard = "0,0,0.8,0.8 -0.1,-1.6,0.75,0.7 0.1,-3.2,0.25,0.25";
    private const string Ear = "0,0,0.35,0.3 0,1.3,0.95,0.4 0,2.8,0.8,0.32 0,4,0.15,0.15";
    private const string Antler = "0,-0.8 2.4,0.2 4.6,-0.2 7,0.6 9.2,2.6 10.6,5.8 9,5 9.2,7.9 7.6,6.2 7,9.3 5.6,6.8 4.4,9.2 3.8,6.2 2.4,7.2 2.4,4.4 1.1,2 0,0.9";
    private const string Zigzag = "-0.6,-0.55 0,0.15 0.6,-0.55 0.6,-0.05 0,0.65 -0.6,-0.05";

    private readonly ElkFur fur;

    // Front left, front right, hind left, hind right, as the elk's onlooker sees them.
    private readonly Limb[] legs;
    private readonly bool isFar;

    /// <param name="isFar">Whether the elk is only seen from afar, so that its bodies need few corners.</param>
    /// <param name="isDressed">Whether the elk wears a sweater.</param>
    /// <param name="hasSnow">Whether snow lies on the back.</param>
    /// <param name="antlers">The size of the antlers, as a multiple of their usual size.</param>
    public GreatElk(ElkFur fur, bool isFar = false, bool isDressed = false, bool hasSnow = true, float antlers = 1)
    {
        this.fur = fur;
        this.isFar = isFar;
        Piece = new("Great elk");
        Body = Piece.Part("Body", default);
        Neck = Body.Part("Neck", new(0, 16, 1));
        Head = Neck.Part("Head", new(0, 5.6f, -4.2f));
        legs = [AddLeg(-1, 0.6f, fur.Coat), AddLeg(1, 0.6f, fur.Coat), AddLeg(-0.88f, 10, fur.Shade), AddLeg(0.88f, 10, fur.Shade)];
        AddSkin(Body, Torso, isDressed ? fur.Wool : fur.Coat);
        AddSkin(Body, Back, hasSnow ? fur.Snow : fur.Coat);
        AddSkin(Neck.Part("Throat", new(0, -16, -1)), Throat, fur.Shade);
        AddFace(antlers);
        AddScarf();
        if (isDressed) KnitSweater();
    }

    /// <summary>Sideways distance from the middle of the elk to each front foot.</summary>
    public static float Stride => 5.4f;

    public SceneObject Piece { get; }

    /// <summary>The body with neck and head, without the legs.</summary>
    public SceneObject Body { get; }

    /// <summary>The neck, the scarf and the head. The neck turns about the shoulders.</summary>
    public SceneObject Neck { get; }

    public SceneObject Head { get; }


    private Limb AddLeg(float side, float behind, Material hide)
    {
        const float lean = 4;
        var hip = Piece.Part("Hip", new(side * (Stride - 0.8f), 12, behind));
        var leg = hip.Part("Leg", default, new(0, 0, lean * MathF.Sign(side)));
        AddSkin(leg, Thigh, hide);
        var knee = leg.Part("Knee", new(0, -5.8f, 0));
        AddSkin(knee, Shin, fur.Snow);
        knee.Solid("Stump 8", new(0, -5.7f, -0.1f), new(2, 1.1f, 2.3f), fur.Dark);
        return new(hip, leg, knee, side, behind < 5);
    }

    private void AddFace(float antlers)
    {
        AddSkin(Head, Skull, fur.Face);
        AddSkin(Head, Nose, fur.Muzzle);
        AddSkin(Head.Part("Beard", new(0, -5.6f, -0.4f)), Beard, fur.Shade);
        foreach (var side in new[] { -1, 1 })
        {
            Head.Solid("Sphere 10", new(1.05f * side, -5, -4.75f), new(0.7f, 0.9f, 0.5f), fur.Dark);
            AddEye(side);
            AddSkin(Head.Part("Ear", new(1.7f * side, 2, 0.4f), new(0, 0, -68 * side)), Ear, fur.Coat);
            AddAntler(side, antlers);
        }
    }

    // Adds an eye whose pupil follows the line, unless the elk is far away. The upper lid hides a part of the eye.
    private void AddEye(int side)
    {
        var socket = Head.Part("Eye", new(1.55f * side, 0.3f, -1.9f));
        var ball = socket.Part("Ball", default, new(0, 180, 0));
        ball.Solid("Sphere 12", default, new(2.1f), fur.Stitch);
        ball.Solid("Sphere 10", new(0, 0, 0.62f), new(1.3f, 1.4f, 1), fur.Dark);
        if (!isFar) ball.Add<LookAtHero>(static look => look.hero = true);
        var lid = socket.Part("Lid", new(0, 0.55f, 0.2f));
        lid.Solid("Sphere 12", default, new(2.4f, 2.2f, 2.4f), fur.Face);
        lid.Solid("Torus 16", new(0, -0.35f, 0), new(2.42f, 0.5f, 2.42f), fur.Dark);
    }

    /// <summary>Lays the end of the scarf along the back, from which it hangs down to the ground behind the elk.</summary>
    public GreatElk TrailsItsScarf()
    {
        var band = Band.Outline(0.5f, new(0.5f, 20.4f), new(3, 20.9f), new(6, 20), new(9.6f, 19.1f), new(12.4f, 18.2f), new(14.2f, 15.6f), new(15, 10),
            new(15.6f, 4), new(17, 1.2f), new(19, 1.1f));
        Body.Part("End of the scarf", default, new(-90, -90, 0)).Solid("Plate " + band, default, new(1, 2.4f, 1), fur.Wool);
        return this;
    }

    /// <summary>Puts lit huts onto the antlers.</summary>
    public GreatElk CarriesHuts(MountainsPaints paints)
    {
        const float size = 1.25f;
        foreach (var side in new[] { -1, 1 })
        {
            var antler = Head.Children.First(part => part.Name == "Antler" && part.Transform.LocalPosition.X * side > 0);
            var village = antler.Part("Village", new(0, 0, -0.3f));
            village.Add<StaticObjectsContainer>();
            foreach (var (i, (x, y)) in new[] { (2.4f, 5.6f), (4.6f, 7.6f), (7.1f, 7.9f), (9.1f, 5.6f) }.Index())
            {
                village.Part("Hut", new(side * x, y, 0)).Take(Winter.Hut(0, size * (1 - 0.1f * (i % 2)), paints.Wood, paints.Cap, paints.Window));
            }

            foreach (var (x, y) in new[] { (3.5f, 7.2f), (8.2f, 7.4f) }) antler.Glow(new(side * x, y, -1.4f), 5, paints.Lamp, tilt: 0);
        }

        return this;
    }

    private void AddAntler(int side, float size)
    {
        var antler = Head.Part("Antler", new(1.1f * side, 2.8f, 0.6f), new(0, -14 * side, 0));
        antler.Board(Antler, default, 0.92f * size * side, 1.02f * size, 0.9f, fur.Horn);
    }

    // Winds two turns of the scarf around the neck. White zigzags run around the lower one.
    private void AddScarf()
    {
        const int zigzags = 22;
        const float apart = 360f / zigzags;
        var collar = Neck.Part("Scarf", new(0, 0.4f, -1.2f), new(-30, 0, 0));
        collar.Solid("Torus 24", default, new(10.4f, 13, 10.4f), fur.Wool);
        collar.Solid("Torus 24", new(0, 1.6f, 0), new(8.6f, 11, 8.6f), fur.Wool);
        if (isFar) return;
        collar.Add<StaticObjectsContainer>();
        for (var i = 0; i < zigzags; i++)
            collar.Part("Stitch", default, new(0, apart * i, 0)).Board(Zigzag, new(0, -0.1f, -5.2f), 1.2f, 1.1f, 0.1f, fur.Stitch);
    }

    // Adds rows of white zigzags around the body.
    private void KnitSweater()
    {
        const int zigzags = 22;
        const float proud = 1.015f, size = 1.5f;
        var pattern = Body.Part("Pattern", default);
        pattern.Add<StaticObjectsContainer>();
        foreach (var along in new[] { 1.2f, 1.6f, 2.1f, 2.7f, 3.3f, 3.9f })
            for (var i = 0; i < zigzags; i++)
            {
                var turn = 360f * i / zigzags;
                var place = MeshShapes.OnHull(Torso, along, turn, proud);
                var stitch = pattern.Part("Stitch", place);
                stitch.Transform.LocalRotation = Maths.LookRotation(MeshShapes.OnHull(Torso, along, turn, 0) - place, Vector3.UnitZ);
                stitch.Board(Zigzag, default, size * place.Length() / 16, 1, 0.06f, fur.Stitch);
            }
    }

    // Adds a smooth body. Bodies with small numbers get few corners, so a far elk's bodies are written small and scaled up.
    private void AddSkin(SceneObject parent, string ellipses, Material paint)
    {
        const float small = 0.25f;
        if (isFar) parent.Solid("Hull " + Scale(ellipses, small), default, new(1 / small), paint);
        else parent.Solid("Hull " + ellipses, default, Vector3.One, paint);
    }

    private static string Scale(string ellipses, float times) =>
        string.Join(' ', ellipses.Split(' ').Select(ellipse => string.Join(',',
            ellipse.Split(',').Select(number => (float.Parse(number, CultureInfo.InvariantCulture) * times).ToString("0.###", CultureInfo.InvariantCulture)))));

    // A leg. Motions of the whole leg move its hip, steps turn its thigh and its knee.
    private readonly record struct Limb(SceneObject Hip, SceneObject Thigh, SceneObject Knee, float Side, bool IsFront);
}
