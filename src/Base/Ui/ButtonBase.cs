namespace Segno.Game;

/// <summary>The base of the simple buttons that a <see cref="ButtonsController"/> stacks.</summary>
public class ButtonBase : Component
{
    /// <summary>Whether the button takes up space in the stack.</summary>
    public virtual bool IsActive => SceneObject.IsActive;
}
