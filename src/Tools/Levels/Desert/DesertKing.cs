using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A king of stone, who faces the approaching line.</summary>
internal sealed class DesertKing
{
    // The height of the model in units.
    private const float Units = 6.4f;

    private const float Shoulder = 3.82f, ShoulderAside = 1.02f;

    // The angle in degrees between a lifted arm and an arm that hangs down.
    private const float Lift = 140;

    private const string Robe = "Hull 0,0.1 1.2,0.85 0,1 0.98,0.7 0,2.2 0.72,0.52";
    private const string Trunk = "Hull 0,2.1 0.74,0.52 0,3.1 0.92,0.58 0,3.75 1.14,0.58 0,4.12 0.8,0.46";
    private const string Apron = "Hull -0.53,2.2 0.16,0.06 -0.68,1.1 0.24,0.06 -0.86,0.15 0.32,0.06";
    private const string Skull = "Hull 0,0.02 0.4,0.4 -0.03,0.36 0.52,0.52 0,0.95 0.57,0.55 0,1.25 0.48,0.48";
    private const string Cloth = "Hull 0.2,-0.3 0.94,0.26 0.18,0.3 0.86,0.4 0.12,0.9 0.7,0.54 0.05,1.24 0.52,0.52";
    private const string Nose = "Hull -0.52,0.84 0.07,0.06 -0.62,0.62 0.09,0.08 -0.66,0.48 0.13,0.1";
    private const string Beard = "Hull -0.46,0.04 0.15,0.12 -0.55,-0.3 0.16,0.12 -0.6,-0.72 0.1,0.08";

    private readonly DesertKingLook look;
    private readonly SceneObject body;

    /// <param name="height">His height with the crown, in world units.</param>
    /// <param name="isWatching">Whether his head follows the line. If not, he looks straight ahead.</param>
    /// <param name="nod">The angle in degrees by which he looks up.</param>
    /// <param name="blinks">Times in seconds at which he blinks.</param>
    /// <param name="hasLegs">Whether his robe is left out, because the level adds legs.</param>
    public DesertKing(DesertKingLook look, float height, bool isWatching = false, float nod = 0, IEnumerable<double>? blinks = null, double? wakes = null,
        bool hasLegs = false)
    {
        this.look = look;
        body = Piece.Part("Size", default);
        body.Transform.LocalScale = new(height / Units);
        AddBody(body.Part("Body", default), hasLegs);
        var head = body.Part("Neck", new(0, 4.26f, 0), new(nod, 0, 0));
        if (isWatching)
        {
            head.Add<LookAtHero>(static gaze => gaze.hero = true);
            head = head.Part("Face", default, new(0, 180, 0));
        }

        AddHead(head, look, blinks, wakes);
    }

    public SceneObject Piece { get; } = new("King of stone");

    /// <summary>The distance from the feet of a king of this height up to his lifted hands.</summary>
    public static float HandsAt(float height, float spread) => height / Units * (Shoulder + DesertHand.Reach * MathF.Cos(spread * Maths.Radians));

    /// <summary>Flattens the king, so that he fits between distant objects.</summary>
    public DesertKing Flatten(float depth)
    {
        body.Transform.LocalScale *= new Vector3(1, 1, depth);
        return this;
    }

    /// <summary>Adds arms that hang down and are lifted at `time`. If `time` is null, they stay down. If it is 0, they are lifted from the start.</summary>
    /// <param name="spread">The angle in degrees between a lifted arm and the vertical.</param>
    public DesertKing Lifts(double? time, float spread = 24, float seconds = 0.8f)
    {
        foreach (var side in new[] { -1, 1 }) AddArm(side, time, spread, seconds);
        return this;
    }

    /// <summary>Adds a spear, which blocks the path until `lifts`.</summary>
    /// <param name="side">The hand that holds the spear, as the player sees it: -1 is the left one, 1 the right one.</param>
    public DesertKing HoldsSpear(int side, double lifts)
    {
        AddArm(-side, null, 0, 0);
        var arm = AddShoulder(side, new(0, 0, -74 * side));
        arm.Transform.LocalScale = new(1, 0.62f, 1);
        DesertHand.AddArm(arm, side, look);
        var pole = body.Part("Spear", new(side * 2.72f, 4.3f, -0.1f)).Unfolds(lifts, new(0, 0, -50 * side), 0.7f);
        pole.Add<StaticObjectsContainer>();
        pole.Solid("Cylinder 8", new(0, 2.3f, 0), new(0.24f, 11.5f, 0.24f), look.Stone);
        foreach (var height in new[] { -0.5f, 0.5f, 7.7f }) pole.Solid("Cylinder 8", new(0, height, 0), new(0.38f, 0.24f, 0.38f), look.Trim);
        pole.Solid("Crystal 4", new(0, 8.8f, 0), new(0.9f, 2.4f, 0.4f), look.Trim);
        return this;
    }

    /// <summary>Adds a head with a crown around the origin of its neck. At scale 1 it is 2.3 units tall.</summary>
    /// <param name="wakes">Time in seconds at which his eyes open; null if they are always open.</param>
    public static void AddHead(SceneObject head, DesertKingLook look, IEnumerable<double>? blinks = null, double? wakes = null)
    {
        const int tips = 7;
        var skull = head.Part("Skull", default);
        skull.Add<StaticObjectsContainer>();
        skull.Solid(Skull, default, Vector3.One, look.Stone);
        skull.Solid(Cloth, default, Vector3.One, look.Cloth);
        skull.Solid(Nose, default, Vector3.One, look.Stone);
        skull.Solid(Beard, default, Vector3.One, look.Trim);
        skull.Solid("Cube", new(0, 0.3f, -0.5f), new(0.36f, 0.06f, 0.08f), look.Dark);
        skull.Solid("Cylinder 14", new(0, 1.3f, 0), new(1.28f, 0.36f, 1.28f), look.Trim);
        for (var i = 0; i < tips; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / tips);
            skull.Solid("Cone 4", new(0.52f * sin, 1.78f, -0.52f * cos), new(0.46f, 0.74f, 0.3f), look.Trim, new(-14 * cos, -360f * i / tips, -14 * sin));
        }

        foreach (var side in new[] { -1, 1 })
        {
            skull.Solid("Cube", new(0.25f * side, 0.97f, -0.52f), new(0.36f, 0.09f, 0.16f), look.Cloth, new(0, 0, 8 * side));
            var eye = head.Part("Eye", new(0.25f * side, 0.76f, -0.49f));
            if (wakes is { } time) eye = eye.Part("Opens", default).Pops(time, 0.3f);
            if (blinks is not null)
                eye = eye.Part("Blinks", default).Answers(blinks.Select(static blink => new PlayedNote(blink, 0, 1)), static lid =>
                {
                    lid.stretch = new(1, 0.06f, 1);
                    lid.attack = 0.07f;
                    lid.release = 0.26f;
                });
            eye.Solid("Sphere 10", default, new(0.34f, 0.24f, 0.14f), look.Eye);
            eye.Solid("Sphere 8", new(0, 0, -0.05f), new(0.14f, 0.18f, 0.08f), look.Dark);
        }
    }

    private void AddBody(SceneObject trunk, bool hasLegs)
    {
        trunk.Add<StaticObjectsContainer>();
        trunk.Solid(Trunk, default, Vector3.One, look.Stone);
        // The collar lies around the shoulders, which are wider than deep.
        trunk.Solid("Turned 0.42,4.4 0.86,4.22 1.26,3.74 1.2,3.5 1.1,3.56", default, new(1, 1, 0.6f), look.Trim);
        trunk.Solid("Cylinder 14", new(0, 2.26f, 0), new(1.62f, 0.26f, 1.18f), look.Trim);
        if (hasLegs) return;
        trunk.Solid(Robe, default, Vector3.One, look.Stone);
        trunk.Solid(Apron, default, Vector3.One, look.Trim);
    }

    private SceneObject AddShoulder(int side, Vector3 turn) => body.Part("Shoulder", new(ShoulderAside * side, Shoulder, 0), turn);

    private void AddArm(int side, double? lifts, float spread, float seconds)
    {
        var shoulder = AddShoulder(side, new(0, 0, -side * (lifts is null ? spread + Lift + 8 : spread)));
        if (lifts is { } time) shoulder.Unfolds(time, new(0, 0, -Lift * side), seconds);
        DesertHand.AddArm(shoulder, side, look);
    }
}
