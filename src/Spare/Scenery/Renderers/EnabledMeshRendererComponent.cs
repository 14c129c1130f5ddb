namespace Segno.Game;

/// <summary>Hides the mesh of one child object shortly after each reset.</summary>
public sealed class EnabledMeshRendererComponent : TimeAnimator
{
    private const float Delay = 0.1f;

    private SceneObject? componentTransform;

    /// <summary>Path of the child object below this object.</summary>
    [Authored] public string ComponentName = "";

    public void EnabledComponent()
    {
        if (componentTransform.OrNull()?.Get<MeshRenderer>() is { } renderer) renderer.IsEnabled = false;
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        After(Delay, EnabledComponent);
    }

    protected override void Start()
    {
        base.Start();
        componentTransform = ComponentName.Length > 0 ? SceneObject.Child(ComponentName) : null;
    }
}
