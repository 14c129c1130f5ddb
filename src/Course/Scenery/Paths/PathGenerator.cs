namespace Segno.Game;

/// <summary>
/// Generates a course from the taps of a song. Each straight piece runs from one tap to the next, alternately to the right and to the left.
/// </summary>
[ForLevels]
[IgnoredMembers("on1_16Tick", "objectBase")]
public sealed class PathGenerator : Component
{
    [Authored] public TextFile? MidiFile;

    /// <summary>Tempo in beats a minute.</summary>
    [Authored] public int Tempo = 120;

    /// <summary>Speed of the line along its path, in units a second.</summary>
    [Authored] public float speed = Hero.SPEED;

    /// <summary>Template for the pieces of the course.</summary>
    [Authored] public SceneObject? customPathPrefab;

    public static PathGenerator? Instance => SceneSingleton<PathGenerator>.Instance;

    public MidiTrack[] midiTracks { get; private set; } = [];

    /// <summary>Parent of the pieces of the current course.</summary>
    public Transform? mainParent { get; private set; }

    public static Transform CreateTransform(string name, Transform parent, Vector3 position)
    {
        var created = new SceneObject(name, parent.SceneObject).Transform;
        created.LocalPosition = position;
        return created;
    }

    /// <summary>
    /// Generates a new course that replaces the current one. It begins at the world's origin at time 0. Returns the position of each tap.
    /// </summary>
    public List<Vector3> Initialize(List<float> tapTimes, ObjectBase objectBase, float playerSpeed, float scaleWidth)
    {
        if (mainParent != null) mainParent.SceneObject.DestroyNow();
        mainParent = CreateTransform("Path_Container", Transform, Vector3.Zero);
        var places = new List<Vector3>(tapTimes.Count);
        var (time, place) = (0f, Vector3.Zero);
        foreach (var tap in tapTimes)
        {
            var piece = objectBase.Clone(mainParent.SceneObject);
            piece.SceneObject.IsActive = true;
            piece.Setup(mainParent, (tap - time) * playerSpeed, time, scaleWidth, place, direction: places.Count % 2 == 0, side: false);
            (time, place) = (tap, piece.EndPosition);
            places.Add(place);
        }

        return places;
    }

    protected override void Awake()
    {
        if (customPathPrefab == null) return;
        customPathPrefab.IsActive = false;
        if (MidiFile is null || customPathPrefab.Get<ObjectBase>() is not { } piece) return;
        midiTracks = MF2TReader.ReadOrNone(MidiFile, "");
        if (midiTracks.Length > 1) Initialize(midiTracks[1].getTimeList(Tempo, 0), piece, speed, 1);
    }
}
