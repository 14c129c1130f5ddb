namespace Segno.Game;

/// <summary>Where screens say what the keys should act on first.</summary>
public static class UIHelper
{
    /// <summary>Does nothing: the keys find their way by themselves.</summary>
    public static void SelectObject(SceneObject target) { }
}
