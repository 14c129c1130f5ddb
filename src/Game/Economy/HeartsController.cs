namespace Segno.Game;

/// <summary>The hearts that pay for revives.</summary>
public sealed class HeartsController : Singleton<HeartsController>
{
    public void AddHearts(int count) => throw new NotImplementedException();
}
