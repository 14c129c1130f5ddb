namespace Segno.Game;

/// <summary>Receives requests to select a control for the keyboard.</summary>
public static class UIHelper
{
    /// <summary>Does nothing. To select a control, set <see cref="InterfaceInput.Selected"/>.</summary>
    public static void SelectObject(SceneObject target) { }
}
