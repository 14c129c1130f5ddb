namespace Segno.Game;

/// <summary>A button that opens the drops event. The current screens do not contain it.</summary>
public sealed class DropWaterInfinityCubesBtn : Component
{
    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.DROP_WETER);
}
