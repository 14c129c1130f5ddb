namespace Segno.Game;

/// <summary>Base of every screen and popup: shows and hides itself with the state of the game.</summary>
public class UiAnimation : Component
{
    /// <summary>What the change of state brought along for its panel.</summary>
    public virtual void setData(object[] args) { }
}
