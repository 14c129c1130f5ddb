namespace Segno.Game;

/// <summary>Marks a picture that a season may replace.</summary>
public sealed class SpecialSpriteHelper : Component
{
    protected override void Awake()
    {
        if (SceneObject.Get<Image>() is null && SceneObject.Get<SpriteRenderer>() is null) this.Remove();
        else SpecialEventsController.Instance.RegisterHelper(this);
    }
}
