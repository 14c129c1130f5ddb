namespace Segno.Game;

/// <summary>Blocks all touches of the screens below while a caller requests it.</summary>
public sealed class InputBlockerScript : Component
{
    /// <summary>The object that covers the screen.</summary>
    [Authored] public SceneObject blockObject = null!;

    public static InputBlockerScript? Instance => SceneSingleton<InputBlockerScript>.Instance;

    [SceneCallable] public void BlockInput(bool block) => blockObject.IsActive = block;

    protected override void Start()
    {
        SceneObject.MoveToLast();
        BlockInput(false);
    }
}
