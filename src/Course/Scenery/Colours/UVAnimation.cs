namespace Segno.Game;

/// <summary>Scrolls the texture of a material up or down without end.</summary>
[ForLevels]
public sealed class UVAnimation : Component
{
    // At the last offset, the texture jumps back to the first one. They differ by whole textures, so the jump is invisible.
    private const float First = 1, Last = 5;

    private float scrollOffset = First;

    [Authored] public Material? matToAnim;

    /// <summary>Speed in hundredths of the texture a second.</summary>
    [Authored] public float speed = 10;

    protected override void PhysicsStep()
    {
        Show();
        scrollOffset += Clock.PhysicsStep * 0.01f * speed;
        if (scrollOffset >= Last) scrollOffset = First;
    }

    protected override void OnDestroy()
    {
        scrollOffset = First;
        Show();
    }

    private void Show()
    {
        if (matToAnim is not null) matToAnim.TextureOffset = new(0, scrollOffset);
    }
}
