namespace Segno.Game;

/// <summary>Templates for the small models of levels. The file of each model is based on "LevelThumbs/Stage".</summary>
internal static class LevelThumb
{
    private const float UnitSize = 122;
    private const float CrownSize = 84;

    // Creates the template on which the models of levels are based. A model must add its parts to the child object "Turned".
    [Template("LevelThumbs/Stage", IsForLevels = true)]
    private static SceneObject MakeStage()
    {
        var root = SceneObject.Rect("Stage");
        var preview = root.Add<LevelPreviewObject>();
        root.AddPicture("glow", 1000, 300, Color.Black.WithAlpha(0.55f)).At(UiKit.Middle, 0, -250);

        var model = new SceneObject("PARENT", root);
        model.Transform.LocalScale = new(UnitSize);
        model.Transform.LocalEulerAngles = new(-32, 0, 0);
        // The entry rotates this object while the list scrolls.
        var passing = new SceneObject("Passing", model);
        var turned = new SceneObject("Turned", passing);
        turned.Transform.LocalEulerAngles = new(0, 45, 0);
        var motion = turned.Add<PreviewMotion>();
        preview.showEvent += motion.Show;
        preview.hideEvent += motion.Hide;

        preview.levelStarsHolder = root.AddNode("Crowns");
        preview.levelStarsHolder.RectTransform.AnchoredPosition = new(0, -380);
        return root;
    }

    [Template("LevelThumbs/LevelStarsPanel")]
    private static SceneObject MakeCrowns()
    {
        var root = SceneObject.Rect("Crowns");
        var row = root.AddRow(22).SceneObject;
        var slots = Enumerable.Range(0, 3).Select(_ => row.AddNode("Crown").RectTransform.Sized(CrownSize, CrownSize).SceneObject).ToArray();
        root.Add<LevelStarsPanel>(panel =>
        {
            panel.DisplayMode = StarPanelMode.HIGHSCORESTARS;
            panel.Content = row;
            panel.starsToDisable = [.. slots.Select(static slot => slot.AddIcon(Icon.Crown, CrownSize, Color.White.WithAlpha(0.22f)).SceneObject)];
            panel.stars = [.. slots.Select(static (slot, index) => AddCrown(slot, index))];
        });
        return root;
    }

    // Adds a crown. The crowns begin to pulse one after another.
    private static SceneObject AddCrown(SceneObject slot, int index)
    {
        var crown = slot.AddIcon(Icon.Crown, CrownSize, Style.Crown).SceneObject;
        crown.Add<AnimContainer>(nod =>
            nod.anims = [Scale(1, 1.3f, Style.Quick * (index + 1), Style.Quick, Ease.OutQuad), Scale(1.3f, 1, 0, Style.Normal, Ease.OutBack)]);
        return crown;

        static AnimContainer.AnimParameters Scale(float from, float to, float delay, float seconds, Ease ease) => new()
        {
            animType = AnimContainer.AnimType.Scale,
            startTime = delay,
            duration = seconds,
            animEase = ease,
            startValue = new(from),
            endValue = new(to),
            overrideStartVal = from == 1,
        };
    }
}
