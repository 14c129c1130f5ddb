namespace Segno.Game;

/// <summary>Receives requests to select a control for keys.</summary>
public static class UIHelper
{
    /// <summary>Does nothing, because the interface selects the first control for keys automatically.</summary>
    public static void SelectObject(SceneObject target) { }
}
