/*
 * Counts updates and changes the sprite on every sixth, so the speed follows the frame rate: at 60
 * frames per second, each sprite stays for 0.1 seconds.
 */
namespace Segno.Game;

/// <summary>Shows a series of sprites in a loop.</summary>
public sealed class LoadingAnimation : Component
{
    private const int FramesPerSprite = 6;

    private int spriteIndex;
    private int frameCounter;

    [Authored] public Image? mImage;
    [Authored] public Sprite[] sprites = [];

    protected override void Update()
    {
        if (mImage == null || sprites.Length == 0 || ++frameCounter < FramesPerSprite) return;
        frameCounter = 0;
        mImage.Sprite = sprites[spriteIndex];
        spriteIndex = (spriteIndex + 1) % sprites.Length;
    }
}
