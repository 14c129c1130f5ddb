namespace Segno.Game;

/// <summary>Shows the coins and counts to their new number.</summary>
public sealed class CoinsText : Component
{
    [Authored] public float valueAnimDuration = 1;
    [Authored] public bool scaleAnim;
    [Authored] public float scaleFactor = 1.5f;

    public void SetValue(int value) => throw new NotImplementedException();
}
