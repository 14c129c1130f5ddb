namespace Segno.Game;

/// <summary>Changes the pace of the game together with that of its physics.</summary>
public sealed class TimeEffects : Singleton<TimeEffects>
{
    /// <summary>Length of a physics step at normal pace.</summary>
    public float FixedTimeConst { get; set; } = 0.02f;

    public static TimeEffects INSTANCE => Instance;

    public float timeScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void ScaleTo(float scale) => throw new NotImplementedException();
    public void ScaleTo(float scale, float duration, Ease ease) => throw new NotImplementedException();
}
