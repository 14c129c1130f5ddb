/*
 * Lays out a course as a tree of scene objects, which Write turns into the text of a scene file.
 * The constructor first computes all corners from the taps, then adds the floors, the turns for
 * the automatic player, the finish and the border. The Add methods place further objects by their
 * time in the song and return the course, so calls can be chained. Everything relies on PlaceAt,
 * which converts a time into a position.
 */
namespace Segno.Game.Tests;

/// <summary>
/// Builds a small course from the times of its taps. It consists of straight sections of floor, a finish, and objects at given times of the song.
/// </summary>
internal sealed class TestCourse
{
    /// <summary>The distance along the z axis that the line covers in a second.</summary>
    public const float Depth = Hero.SPEED / GameCharacter.DiagonalLength;

    public static readonly float[] DefaultTaps = [1.5f, 2, 2.5f, 2.75f, 3, 4, 4.5f, 5.5f, 6, 6.25f, 6.5f, 7.5f];

    private const float FloorWidth = 3;

    private static readonly int Ground = Layers.Define("BACKGROUND");

    /// <summary>
    /// Start, taps and finish in ascending order of time. The index of a corner tells the direction
    /// of the section behind it: even leads right, odd leads left.
    /// </summary>
    private readonly List<(float Time, Vector3 Place)> corners = [(0, new(0, 0.5f, 0))];
    private readonly SceneObject root = new("Course");
    private readonly SceneObject container;
    private readonly SceneObject crowns;
    private readonly bool isComplete;

    public TestCourse() : this(9, DefaultTaps) { }

    public TestCourse(float end, params ReadOnlySpan<float> taps)
    {
        root.Add<SavePointsController>();
        var start = AddPlace(new SceneObject("Start", root), 0);
        start.Add<PlayerPosition>(position => Fill(position, start));
        container = new("1", root);
        container.Add<ObstacleContainer>();
        crowns = new("Crowns", container);
        crowns.Add<StarsController>();

        // Each corner is computed from those already in the list, so the taps must be given in
        // ascending order.
        foreach (var tap in taps) corners.Add((tap, PlaceAt(tap)));
        corners.Add((end, PlaceAt(end)));
        // Set only after the last corner is in. Before that, PlaceAt would take each newest corner
        // for the finish and lead straight on from there.
        isComplete = true;
        for (var i = 1; i < corners.Count; i++) AddFloor(corners[i - 1].Place, corners[i].Place);
        // A further 60 units of floor carry the line after the finish.
        AddFloor(PlaceAt(end), PlaceAt(end) + new Vector3(0, 0, 60));
        root.Add<AutoPlayController>(turns =>
        {
            // The first corner is the start and the last one the finish, so neither is a tap.
            foreach (var (time, place) in corners.Skip(1).SkipLast(1)) turns.RegisterTriggerTime(time, place);
        });

        AddVolume("Win", end, 0).Add<WinLevelTrigger>();
        AddVolume("End", end, 4).Add<CompletedLevelTrigger>();
        var border = new SceneObject("Border", container);
        // Lies far below the floor and extends 1000 units to each side, so a line that leaves the
        // course falls into it.
        border.Transform.LocalPosition = new(0, -12, 0);
        border.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2000, 2, 2000), true));
        border.Add<LevelBorder>();
    }

    /// <summary>
    /// Returns the line's position at a time of the song. The first section leads right, and each tap changes the direction. After the finish, the
    /// line runs straight along the z axis.
    /// </summary>
    public Vector3 PlaceAt(float time)
    {
        // The time must not be negative, as no corner would match. With the default taps, 2 s lies
        // on the corner reached from 1.5 s: x grows to 1.5 * Depth, then shrinks to 1 * Depth,
        // while z is 2 * Depth. So z is Depth times the time everywhere.
        var leg = corners.FindLastIndex(corner => corner.Time <= time);
        var way = Depth * (time - corners[leg].Time);
        var isBehindFinish = isComplete && leg == corners.Count - 1;
        return corners[leg].Place + new Vector3(isBehindFinish ? 0 : leg % 2 == 0 ? way : -way, 0, way);
    }

    public TestCourse AddDiamond(float time)
    {
        AddVolume("Diamond", time, 0).Add<Diamont>(diamond => (diamond.DiamontMesh, diamond.CheckPointMat) = (Mesh.Shape("Sphere"), Load("Obstacle")));
        return this;
    }

    /// <summary>Adds a crown and its checkpoint.</summary>
    public TestCourse AddCrown(float time)
    {
        var crown = AddVolume("Crown", time, 0, crowns);
        var mesh = new SceneObject("Mesh", crown);
        mesh.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape("Cone"), Load("Obstacle")));
        var sign = new SceneObject("Sign", crown).Add<SpriteRenderer>();
        crown.Add<Star>(star => (star.crownMesh, star.crownRenderer) = (mesh, sign));

        // The checkpoint is 1 unit behind the crown, so the line takes the crown first.
        var mark = AddVolume("Mark", time, 1);
        mark.Add<SavePosition>(position => Fill(position, mark));
        return this;
    }

    /// <summary>Adds pillars that must be lowered before the run can start.</summary>
    public TestCourse AddPillars(float duration)
    {
        var pillars = new SceneObject("Pillars", root);
        var head = new SceneObject("Head", pillars);
        pillars.Add<StartAnimation>(start =>
        {
            start.duration = duration;
            start.EndVec = new(0, -5, 0);
            start.HeadContainer = head.Transform;
        });
        return this;
    }

    /// <summary>Adds a wall across the path.</summary>
    public TestCourse AddWall(float time)
    {
        var wall = new SceneObject("Wall", container);
        wall.Transform.LocalPosition = PlaceAt(time) + new Vector3(0, 1, 0);
        // This is the angle of a floor that leads right, so the wall stands square to such a
        // section. A section that leads left meets its narrow end, up to 2 units before `time`.
        wall.Transform.LocalEulerAngles = new(0, 45, 0);
        wall.Add<BoxCollider>(box => box.Size = new(4, 3, 0.5f));
        return this;
    }

    /// <summary>Adds an object on the path. `fill` adds its components.</summary>
    public TestCourse Add(float time, Action<SceneObject> fill)
    {
        fill(AddPlace(new SceneObject("Thing", container), time));
        return this;
    }

    public string Write() => SceneFile.Write(root);

    private static Material Load(string name) => Resources.Load<Material>("materials/" + name)!;

    private void Fill(PlayerPosition position, SceneObject place)
    {
        // Finds the section by z, which grows steadily along the course, because only the object
        // and not its time is known here.
        var leg = corners.FindLastIndex(corner => corner.Place.Z <= place.Transform.Position.Z);
        position.PlayerPositions = [place.Transform];
        position.CameraTransform = place.Transform;
        position.Direction = leg % 2 == 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
    }

    private SceneObject AddPlace(SceneObject thing, float time)
    {
        thing.Transform.LocalPosition = PlaceAt(time);
        return thing;
    }

    private SceneObject AddVolume(string name, float time, float behind, SceneObject? parent = null)
    {
        // `behind` is a distance along the z axis and is converted to seconds. With 4 units, the
        // "End" volume comes about 0.47 s after the finish.
        var thing = AddPlace(new SceneObject(name, parent ?? container), time + behind / Depth);
        thing.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2, 2, 1), true));
        return thing;
    }

    private void AddFloor(Vector3 from, Vector3 to)
    {
        var way = to - from;
        var floor = new SceneObject("Floor", root) { Layer = Ground };
        // The path runs at a height of 0.5, so a floor 1 unit thick has its top at 0.
        floor.Transform.LocalPosition = (from + to) / 2 - new Vector3(0, 1, 0);
        floor.Transform.LocalEulerAngles = new(0, MathF.Atan2(way.X, way.Z) * Maths.Degrees, 0);
        // The extra length is half a floor width at each end, so that two sections overlap and
        // fill their corner.
        floor.Add<BoxCollider>(box => box.Size = new(FloorWidth, 1, way.Length() + FloorWidth));
    }
}
