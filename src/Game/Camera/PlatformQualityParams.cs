namespace Segno.Game;

/// <summary>Quality by platform; all are alike.</summary>
public sealed class PlatformQualityParams : Singleton<PlatformQualityParams>
{
    public void Initialize() { }
}
