/*
 * Serves the tests of scene files, templates and signals as a component with many kinds of
 * members. Authored members hold the stored state, and methods marked SceneCallable are targets
 * that signals can be wired to. What those methods receive goes into Heard, where a test reads
 * which one ran.
 */
namespace Segno.Engine.Tests;

/// <summary>A component that has a member of each type that scene files can store.</summary>
[ForLevels]
[IgnoredMembers("Paint", "Polish")]
public sealed class Gate : Component
{
    [Authored] private int secret;

    [Authored] public float Height { get; set; } = 1;
    [Authored] public string Label { get; set; } = "";
    [Authored] public Ease Ease { get; set; } = Ease.OutQuad;
    [Authored] public Axes Axes { get; set; }
    [Authored] public Vector3[] Stops { get; set; } = [];
    [Authored] public List<SceneObject?> Parts { get; set; } = [];
    [Authored] public Gate? Next { get; set; }
    [Authored] public BoxCollider? Box { get; set; }
    [Authored] public LayerMask Mask { get; set; }
    [Authored] public Vector2? Offset { get; set; }
    [Authored] public FloatRange Range { get; set; }
    [Authored] public Step[] Steps { get; set; } = [];
    [Authored] public Signal Opened { get; set; } = new();
    [Authored] public Signal<int> Passed { get; set; } = new();

    /// <summary>
    /// Arguments are boxed with their own type, so 1 from the int overload and 1f from the float
    /// overload can be told apart.
    /// </summary>
    public List<object> Heard { get; } = [];
    public int Secret { get => secret; set => secret = value; }

    [SceneCallable] public float Speed { get; set; }

    [SceneCallable] public void Open() => Heard.Add("open");
    [SceneCallable] public void Open(int value) => Heard.Add(value);
    [SceneCallable] public void Open(float value) => Heard.Add(value);
    [SceneCallable] public void Open(bool value) => Heard.Add(value);
    /// <summary>
    /// Private, unlike its siblings, yet marked as callable.
    /// </summary>
    [SceneCallable] private void Open(string value) => Heard.Add(value);
    [SceneCallable] public void Open(Vector3 value) => Heard.Add(value);
    [SceneCallable] public void Swing(Ease value) => Heard.Add(value);
    [SceneCallable] public void Swing(string way, float far) => Heard.Add((way, far));
    /// <summary>
    /// Raises a signal from inside a call, so that wired calls can set off others.
    /// </summary>
    [SceneCallable] public void Knock() => Opened.Raise();
    public void Close() => Heard.Add("close");

    /// <summary>
    /// Builds a tree with the harder cases for a copy or a file: a child refers to its parent's
    /// component, and one object has two components of the same type.
    /// </summary>
    [Template("Scenery/Lamp", IsForLevels = true)]
    public static SceneObject Lamp()
    {
        var lamp = new SceneObject("Lamp");
        lamp.Add<Gate>().Height = 5;
        var bulb = new SceneObject("Bulb", lamp);
        bulb.Add<Gate>().Next = lamp.Get<Gate>();
        bulb.Add<Gate>().Height = 7;
        return lamp;
    }

    /// <summary>
    /// Place and Count have defaults, so a step can be given by its time alone.
    /// </summary>
    [Authored]
    public sealed record Step(float Time, SceneObject? Place = null, int Count = 3);
}
