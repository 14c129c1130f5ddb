namespace Segno.Game;

/// <summary>Receives requests to select a control for the keyboard.</summary>
public static class UIHelper
{
    /// <summary>Does nothing, because the interface chooses the selected control itself.</summary>
    public static void SelectObject(SceneObject target) { }
}
