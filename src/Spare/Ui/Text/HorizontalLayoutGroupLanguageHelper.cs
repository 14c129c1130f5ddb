namespace Segno.Game;

/// <summary>Sets the gaps of the row or column on the same object, depending on the current language.</summary>
public sealed class HorizontalLayoutGroupLanguageHelper : Component
{
    [Authored] public LangParams[] langParams = [];

    private LineLayout layoutGroup = null!;
    private LangParams defaultParams = null!;

    protected override void Start()
    {
        if (SceneObject.Get<LineLayout>() is not { } group)
        {
            this.Remove();
            return;
        }

        layoutGroup = group;
        foreach (var entry in langParams) entry.langName = Translator.NameOf(entry.langName);
        defaultParams = new() { spacing = group is RowLayout ? group.Spacing.X : group.Spacing.Y };
        OnLanguageChanged(Translator.usedLanguage);
        Listen(Translator.LanguageChanged, OnLanguageChanged);
    }

    private void OnLanguageChanged(string language) => ApplyParams(langParams.FirstOrDefault(entry => entry.langName == language) ?? defaultParams);

    private void ApplyParams(LangParams entry) => layoutGroup.Spacing = new(entry.spacing);

    /// <summary>The gap for one language, which is given by its code or name.</summary>
    [Authored]
    public sealed class LangParams
    {
        public string langName = "";
        public float spacing;
    }
}
