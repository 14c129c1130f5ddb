namespace Segno.Game;

/// <summary>Animators that play together.</summary>
[Authored]
public sealed class PlayAnimationGroup
{
    public List<AnimatorInfo> animation = [];
}
