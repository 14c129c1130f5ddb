namespace Segno.Game;

/// <summary>Tells listeners of the moments around the start of a run and keeps the last one.</summary>
public sealed class GameStateInfoController : Singleton<GameStateInfoController>
{
    /// <summary>Raised by <see cref="Raise"/>; components listen to it directly.</summary>
    public Signal<GameStateInfo> Raised = new();

    public GameStateInfo CurrentInfo { get; private set; } = GameStateInfo.Nono;

    public void Subscribe(Action<GameStateInfo> listener) => Raised += listener;

    public void Unsubscribe(Action<GameStateInfo> listener) => Raised -= listener;

    public void Raise(GameStateInfo info) => throw new NotImplementedException();
}
