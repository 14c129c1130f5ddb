namespace Segno.Game;

/// <summary>Shows the player which line is their own: a light around its head, and a word above it for a few seconds.</summary>
public sealed class NetworkMePointer : Component
{
    private const float TextHeight = 2.5f;
    private const float SecondsShown = 3;
    private const float SecondsToFade = 4;

    private Tween? FadeOutTextTween;

    [Authored] public ParticleSystem PS = null!;
    [Authored] public TextMesh MeText = null!;

    public static NetworkMePointer? INSTANCE => SceneSingleton<NetworkMePointer>.InstanceOrInactive;

    public void SetMeFor(GameCharacter character)
    {
        ClearTween();
        SceneObject.IsActive = true;
        SceneObject.SetParent(character.HeroObject.SceneObject);
        Transform.LocalPosition = new(0, TextHeight, 0);
        if (MeText.Text.Length == 0) MeText.Text = "YOU";
        // Use black on a textured skin, because white would be hard to see there.
        if (character.HeroObject.HeroMaterial?.Texture is not null) MeText.Color = PS.StartColor = Color.Black;
        FadeOutTextTween = Tween.Tint(this, MeText, MeText.Color.WithAlpha(0), SecondsToFade).SetEase(Ease.InExpo).SetDelay(SecondsShown)
            .OnUpdate(TextUpdate).OnComplete(ClearTween);
        TextUpdate();
    }

    /// <summary>Turns the word towards the camera.</summary>
    public void TextUpdate()
    {
        if (GameUtils.GetMainCamera().OrNull() is { } camera) MeText.Transform.Rotation = camera.Transform.Rotation;
    }

    public void ClearTween()
    {
        FadeOutTextTween?.Kill();
        FadeOutTextTween = null;
    }
}
