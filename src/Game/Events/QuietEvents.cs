namespace Segno.Game;

/// <summary>The anniversary event; it does not run.</summary>
public sealed class AnniversaryEventController : Singleton<AnniversaryEventController>
{
    public int currentItemId = -1;

    public bool IsOpen() => false;
    public void SetStageOpen(int stage, bool open) { }
    public void Prepare() { }
}
