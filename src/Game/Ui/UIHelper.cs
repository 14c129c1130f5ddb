namespace Segno.Game;

/// <summary>Lets screens set the control that keys select first.</summary>
public static class UIHelper
{
    /// <summary>Does nothing, because the keys find their first control automatically.</summary>
    public static void SelectObject(SceneObject target) { }
}
