namespace Segno.Game;

/// <summary>How far the loading of a level's scene has come.</summary>
public sealed class BundleLoadProgress
{
    public bool HasFailed => throw new NotImplementedException();
    public Scene? Scene => throw new NotImplementedException();

    public float GetProgress() => throw new NotImplementedException();

    /// <summary>Over, whether it went well or not.</summary>
    public bool IsDone() => throw new NotImplementedException();
}
