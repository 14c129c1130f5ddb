namespace Segno.Game;

/// <summary>Accepts the controls that screens want keys to select first, but ignores them.</summary>
public static class UIHelper
{
    /// <summary>Does nothing, because the keys find their first control automatically.</summary>
    public static void SelectObject(SceneObject target) { }
}
