namespace Segno.Game;

/// <summary>Receives requests to select a control for the keyboard.</summary>
public static class UIHelper
{
    /// <summary>Does nothing, because the interface selects the first control automatically.</summary>
    public static void SelectObject(SceneObject target) { }
}
