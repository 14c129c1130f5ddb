namespace Segno.Game;

/// <summary>The permanent objects around the world: camera rig, light, colours, calibration.</summary>
public static class StageObjects
{
    public static void Build(MainScene scene) { }
}
