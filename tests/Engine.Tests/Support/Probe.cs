/*
 * Gives tests a component that notes each lifecycle call as "name event" and can then act within
 * that call.
 */
namespace Segno.Engine.Tests;

/// <summary>Records calls of its lifecycle methods. `Does` contains actions that run within these calls.</summary>
[ForLevels]
public class Probe : Component
{
    /// <summary>
    /// The list is static, so all probes share it and entries of earlier tests remain until a test
    /// clears it.
    /// </summary>
    public static List<string> Heard { get; } = [];

    public Dictionary<string, Action<Probe>> Does { get; } = [];

    [Authored] public int Number { get; set; }
    [Authored] public List<int> Numbers { get; set; } = [];
    [Authored] public SceneObject? Friend { get; set; }
    [Authored] public Signal Pressed { get; set; } = new();
    public int Untouched { get; set; }

    protected override void Awake() => Hear("awake");
    protected override void OnEnable() => Hear("on");
    protected override void Start() => Hear("start");
    protected override void Update() => Hear("update");
    protected override void OnDisable() => Hear("off");
    protected override void OnDestroy() => Hear("end");

    private void Hear(string what)
    {
        // The entry comes before the action, so whatever the action triggers is listed after its
        // cause.
        Heard.Add($"{SceneObject.Name} {what}");
        if (Does.TryGetValue(what, out var action)) action(this);
    }
}
