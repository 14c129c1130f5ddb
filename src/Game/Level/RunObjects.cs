namespace Segno.Game;

/// <summary>Creates the permanent objects for runs, such as the line with its skins, the levels and the effects.</summary>
public static class RunObjects
{
    // The materials that the colour tables can refer to by name.
    private static readonly string[] SharedMaterials = ["Obstacle", "Ground", "character", "GradientMaterial", "ShopGround"];

    public static void Build(MainScene scene)
    {
        scene.Controllers.Add<VZ_AssetBundleController>();
        SoundObjects.BuildCenter(scene.Root);
        BuildLine(scene.Root);
        PreviewStage.Build(scene.Root);
        new SceneObject("RunEffects", scene.Root).Add<RunEffects>();
        new SceneObject("FirstTurnRing", scene.Root).Add<FirstTurnRing>(ring =>
        {
            ring.Words = scene.BattleCanvas.AddTapHint("Tap at each ring");
            ring.Words.IsActive = false;
        });
        BuildDust(scene.Root);
        var levels = BuildLevels(scene.Root, [.. LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Select(static row => (LevelInAppName)row.Id)]);
        PracticeObjects.Build(levels.SceneObject, scene.BattleCanvas);
        TutorialObjects.Build(scene.BattleCanvas);
        scene.Controllers.Add<TouchInput>();
    }

    /// <summary>Creates the line and the skins that it can wear.</summary>
    internal static void BuildLine(SceneObject parent)
    {
        LineObjects.Build(parent);
        Wardrobe.Build(parent, LineObjects.DeathCubeSize);
    }

    private static void BuildDust(SceneObject parent)
    {
        const int puffs = 6;
        var dust = new SceneObject("Dust", parent);
        dust.Add<DustEffects>(effects => effects.GroundHits = dust);
        for (var i = 0; i < puffs; i++)
            new SceneObject("Puff", dust).Add<ParticleSystem>(static puff =>
            {
                puff.PlaysOnAwake = false;
                puff.IsLooping = false;
                puff.Duration = 0.3f;
                puff.RateOverTime = 0;
                puff.Bursts = [new(0, 9)];
                puff.SetStart(lifetime: new(0.3f, 0.6f), speed: new(1.5f, 3.2f), size: new(0.25f, 0.6f));
                puff.SetEmitter(EmitterShape.Hemisphere, new(0.5f));
                puff.SharedMaterial = new(Shaders.Particle) { Texture = UiKit.Picture("round")?.TextureFor(64) };
                puff.StartColor = Color.White.WithAlpha(0.45f);
                puff.SizeOverLife = new([new(0, 0.5f, 2, 2), new(1, 1.2f, 0, 0)]);
                puff.AlphaOverLife = new([new(0, 1, 0, 0), new(1, 0, -1, 0)]);
            });
    }

    /// <summary>Creates the levels in the given order.</summary>
    internal static LevelsController BuildLevels(SceneObject parent, params ReadOnlySpan<LevelInAppName> ids)
    {
        var root = new SceneObject("Levels", parent);
        // Move the objects that all levels share below the `Levels` object.
        foreach (var shared in StageObjects.SharedByLevels) parent.Child(shared)?.SetParent(root);
        foreach (var id in ids) BuildLevel(root, id);
        root.Add<RunAudience>();
        var levels = root.Add<LevelsController>(controller =>
        {
            controller.shareMaterial = [.. SharedMaterials.Select(name => Resources.Load<Material>("materials/" + name)).OfType<Material>()];
            // Locked levels are sold for coins, so they must not also require points.
            controller.levelsNotAddTaskSystem = [.. Enum.GetValues<LevelInAppName>()];
        });
        root.Add<LevelStarter>();
        return levels;
    }

    // Creates a level. Its name is part of the storage keys for results, so it must never change.
    private static void BuildLevel(SceneObject parent, LevelInAppName id)
    {
        var name = id.ToString();
        var kind = (LevelKind)(LocalModelManager.Instance.LevelConfig_Level.GetBeanById((int)id)?.IsSpecialLevel ?? 0);
        var root = new SceneObject(name, parent);
        var content = new SceneObject("Content", root);
        content.Add<PrefabLoader>(loader => loader.SceneName = name);
        var soundtrack = root.Add<LevelSoundtrack>();
        root.Add<LevelBase>(level =>
        {
            level.Name = name;
            level.Title = LevelBase.TitleKeyOf(id);
            level.DataName = name;
            level.UnlockINAPPName = id;
            level.ContentContainer = content;
            level.LevelSoundtrackObject = soundtrack;
            level.StartObstaclesOnInit = true;
            level.isSupportScoreMode = true;
            level.AvailableFromLuckyBox = kind == LevelKind.Usual;
            level.HaveTrial = kind == LevelKind.EventWithTrial;
        });
    }
}
