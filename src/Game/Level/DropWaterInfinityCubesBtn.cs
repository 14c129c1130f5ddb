namespace Segno.Game;

/// <summary>Leads to the event that gives cubes without end.</summary>
public sealed class DropWaterInfinityCubesBtn : Component
{
    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.DROP_WETER);
}
