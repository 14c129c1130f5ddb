namespace Segno.Game;

/// <summary>Base of the simple buttons that a <see cref="ButtonsController"/> stacks.</summary>
public class ButtonBase : Component
{
    /// <summary>Whether the button takes a place among the others.</summary>
    public virtual bool IsActive => SceneObject.IsActive;
}
