namespace Segno.Game;

/// <summary>Swallows all touches of the screens below it while it is told to.</summary>
public sealed class InputBlockerScript : Component
{
    /// <summary>Covers the screen.</summary>
    [Authored] public SceneObject blockObject = null!;

    public static InputBlockerScript? Instance => SceneSingleton<InputBlockerScript>.Instance;

    [SceneCallable] public void BlockInput(bool block) => blockObject.IsActive = block;

    protected override void Start()
    {
        SceneObject.MoveToLast();
        BlockInput(false);
    }
}
