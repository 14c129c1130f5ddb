/*
 * Fills the lower part of the list with five rows of small, running examples. Each method makes
 * its own row with `AddSpace`, places icons around the middle of the row, and sets up components
 * in the delegates passed to `Add`. Presses reach their targets through events that are wired to a
 * method by its name, or through plain delegates. The rows share nothing, so one can be changed or
 * removed without touching the others.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Examples of components that animate a screen, adapt it to the language, or react to presses.
public static partial class BricksShow
{
    private static void AddHelpers(SceneObject list)
    {
        AddMovers(list);
        AddFades(list);
        AddWords(list);
        AddPresses(list);
        AddDancers(list);
    }

    // Adds icons and shapes. A press on the star restores the colour of the star, and a press on the die rotates the die.
    private static void AddMovers(SceneObject list)
    {
        var row = AddSpace(list, "Movers");
        var slant = row.AddNode("Slanted").Add<UISkewImage>().Sized(180, 130).At(UiKit.Middle, -320, 0);
        slant.Color = Style.Accent;
        // Both upper corners move by the same 36 units while the lower ones stay, which turns the
        // rectangle into a parallelogram.
        slant.OffsetLeftTop = slant.OffsetRightTop = new(36, 0, 0);

        // An icon is no button, so it has to be told to take touches before the press listener
        // below can be of use. The grey material is a new one for this star only.
        var star = row.AddIcon(Icon.Star, 140, Style.Accent).At(UiKit.Middle, -100, 0);
        (star.Material, star.TakesTouches) = (new(Shaders.Grey), true);
        var colours = star.SceneObject.Add<GrayScaleAnim>(static grey => grey.valueFrom = 1);
        star.SceneObject.Add<UIOnDownListener>().OnDown.Wire(colours, nameof(colours.StartAnim));

        var heart = row.AddIcon(Icon.Heart, 120, Style.Heart).At(UiKit.Middle, 100, 0).SceneObject;
        heart.Add<DoScale>(beat => (beat.Obj, beat.EndValue, beat.duration) = (heart, new(1.2f), 0.5f));

        var view = row.AddNode("Die").Add<ModelView>().Sized(200, 200).At(UiKit.Middle, 320, 0);
        var die = view.SceneObject.Part("Turns", default, new(-24, 30, 0));
        die.Solid("Cube", default, new(110), new(Shaders.Diffuse, "Die") { Color = Style.Accent });
        // The start value equals the rotation given to the part above, so the first press causes
        // no jump. Half a turn, from 30 to 210 degrees, brings a cube back to the same look, so
        // starting again at 30 does not show either.
        die.Add<AnimContainer>(static turn => turn.anims =
            [new() { animType = AnimContainer.AnimType.RotateVector, animEase = Ease.OutCubic, duration = 0.8f, startValue = new(-24, 30, 0),
                endValue = new(-24, 210, 0), overrideStartVal = true }]);
        // The view takes the press, but the animation runs on the die inside it.
        view.MakeButton(die.Add<AnimContainerButton>().Clicked);
    }

    /// <summary>
    /// Adds icons that fade: three that take turns at one place, a crown that pulses, a hint that
    /// reacts to a tap, and a lock that depends on scrolling.
    /// </summary>
    private static void AddFades(SceneObject list)
    {
        var row = AddSpace(list, "Fades");
        var turns = AddPlace(row, -320);
        // Each icon needs its own group to fade alone. The query is stored in an array at once,
        // because running it again would add the icons a second time.
        CanvasGroup[] icons = [.. new[] { Icon.Coin, Icon.Heart, Icon.Music }.Select(icon => turns.AddIcon(icon, 130).SceneObject.Add<CanvasGroup>())];
        turns.Add<CanvasGroupsFadeAnimator>(fades => (fades.canvases, fades.DurationPerCanvas, fades.FadeDuration) = ([.. icons], 0.8f, 0.5f));

        var crown = row.AddIcon(Icon.Crown, 130, Style.Accent).At(UiKit.Middle, -100, 0).SceneObject;
        crown.Add<CanvasGroup>();
        crown.Add<CanvasGroupAnimator>(static fade =>
        {
            // One pass from 1 to 0.2 takes 0.7 seconds and the way back as long, so a whole pulse
            // lasts 1.4 seconds.
            fade.StartOnEnable = true;
            (fade.AlphaStartValue, fade.AlphaEndValue, fade.Duration) = (1, 0.2f, 0.7f);
            (fade.Loops, fade.LoopType) = (-1, LoopKind.Yoyo);
        });

        var hint = AddPlace(row, 100, -60).AddIcon(Icon.Play, 90).SceneObject;
        hint.Add<TapToStart>(rise => (rise.RectT, rise.CanvasG) = (hint.RectTransform, hint.Add<CanvasGroup>()));
        row.AddIcon(Icon.Lock, 130).At(UiKit.Middle, 320, 0).SceneObject.Add<ScrollFadeItemHelper>(static fade => fade.distanceToEndValue = 900);
    }

    // Adds a text, a row of stars and an arrow that adapt to the language.
    private static void AddWords(SceneObject list)
    {
        var row = AddSpace(list, "Words");
        var title = row.AddLabel("Spring", Style.Title).At(UiKit.Middle, -280, 0).SceneObject;
        title.Add<TextShadow>(static shadow => shadow.shadowColor = Style.Accent.WithAlpha(0.5f));
        // This component takes values of `SystemLanguage`, while the two language helpers below
        // take short codes such as "SA".
        title.Add<FontStyleChange>(static style => style.NormalLanguages = [SystemLanguage.Arabic]);

        var stars = row.AddRow().At(UiKit.Middle, 60, 0).SceneObject;
        for (var i = 0; i < 3; i++) stars.AddIcon(Icon.Star, 70);
        stars.Add<HorizontalLayoutGroupLanguageHelper>(static gaps => gaps.langParams = [new() { langName = "SA", spacing = 60 }]);
        // The component sits on the row and not on the arrow, so it does not depend on the arrow
        // being active. The arrow is created while the component is set up.
        row.Add<LanguageActivatorScript>(shown =>
            (shown.languagesToActivate, shown.toActivate) = (["SA", "HE"], row.AddIcon(Icon.Back, 110).At(UiKit.Middle, 320, 0).SceneObject));
    }

    /// <summary>
    /// Adds a button whose press plays a sound and sends a coin to a heart, and a scroll bar with a
    /// handle. The button's own action is empty, because its `pressEvent` does the work.
    /// </summary>
    private static void AddPresses(SceneObject list)
    {
        var row = AddSpace(list, "Presses");
        var button = row.AddButton("OK", static () => { }, width: 260).At(UiKit.Middle, -300, 0).SceneObject;
        var coin = AddPlace(row, -80);
        coin.AddIcon(Icon.Coin, 90);
        var heart = row.AddIcon(Icon.Heart, 90).At(UiKit.Middle, 60, 0).SceneObject;
        // Both ends are given as transforms, not as points: the coin's place at -80 and the heart
        // at 60, a way of 140 units.
        var jump = coin.Add<MoveUI>(jump => (jump.StartPosition, jump.EndPosition) = (coin.Transform, heart.Transform));
        var sound = button.Add<GuiSoundPlayer>(static sound => sound.soundType = GuiSoundType.CoinsCollected);
        var press = button.Add<ButtonSelectStateChange>();
        press.pressEvent.Wire(sound, nameof(sound.PlaySound));
        press.pressEvent.Wire(jump, nameof(jump.OnMoveUI));

        var line = row.AddPill("Line", 260, 24, Style.Glass).At(UiKit.Middle, 290, 0);
        var handle = line.SceneObject.AddPill("Handle", 60, 24, Style.Accent);
        var bar = line.SceneObject.Add<ScrollBar>(bar => (bar.Handle, bar.IsVertical) = (handle.SceneObject.RectTransform, false));
        line.SceneObject.Add<ScrollbarHelper>();
        // `scrollBar` and `ScrollBar` are two different types. This one gets the image of the
        // handle and hears of changes only through the handler below, which drops the new value.
        var rest = line.SceneObject.Add<scrollBar>(rest => rest.scrollBarImg = handle);
        bar.ValueChanged += _ => rest.onScrollValueChange();
    }

    // Adds animated icons. The star repeats the heart's animation, the crown nods when pressed, and the last icon changes its image.
    private static void AddDancers(SceneObject list)
    {
        var row = AddSpace(list, "Dancers");
        var heart = AddPlace(row, -320).AddIcon(Icon.Heart, 100, Style.Heart).SceneObject;
        var star = AddPlace(row, -140).AddIcon(Icon.Star, 100, Style.Accent).SceneObject;
        // The heart and the star have places of their own, so the same local movement suits both.
        heart.Add<AnimContainerCloner>(same => same.transToClone = [star.Transform]);
        heart.Add<AnimContainer>(static dance =>
        {
            // The end value is local to the place, so the heart rises by 60 units there and
            // returns.
            dance.anims = [new() { animType = AnimContainer.AnimType.LocalPosition, duration = 0.5f, endValue = new(0, 60, 0) }];
            (dance.starOnEnable, dance.loopCount, dance.loopType) = (true, -1, LoopKind.Yoyo);
        });

        var crown = AddPlace(row, 100).AddIcon(Icon.Crown, 120, Style.Accent);
        crown.TakesTouches = true;
        var rest = Clips.Of("Rest", 1, ("", "LocalEulerAngles.Z", [(0, 0)]));
        // The keys are pairs of time and angle. The last one is at the clip's full length and has
        // the angle of `Rest`, so the crown ends upright without a jump.
        var nod = Clips.Once("Nod", 0.8f, ("", "LocalEulerAngles.Z", [(0, 0), (0.2f, 25), (0.5f, -25), (0.8f, 0)]));
        // The parameter "nod" chooses between the clips: 0 rests and 1 nods. The banner controller
        // below refers to it by the same name, so rename both together.
        var animation = crown.SceneObject.Add<Animator>(animator => animator.States = Clips.States(rest, ("nod", 0, rest), ("nod", 1, nod)));
        crown.SceneObject.Add<ChinaBannerController>(static banner => (banner.Delay, banner.StartValName, banner.StartVal) = (2, "nod", 1));
        crown.SceneObject.Add<ScrollClickHelper>().clickEvent.Wire(animation, nameof(animation.Play), "Nod");

        var flip = row.AddIcon(Icon.Coin, 100, Style.Accent).At(UiKit.Middle, 320, 0);
        flip.SceneObject.Add<LoadingAnimation>(pictures =>
            (pictures.mImage, pictures.sprites) = (flip, [UiKit.Picture(Icon.Coin)!, UiKit.Picture(Icon.Diamond)!, UiKit.Picture(Icon.Crown)!]));
    }

    /// <summary>
    /// Adds an empty node that holds the offset of an animated icon. The heart above moves to the
    /// local position (0, 60, 0); directly in the row it would leave its column at -320 for the
    /// middle.
    /// </summary>
    private static SceneObject AddPlace(SceneObject row, float right, float up = 0)
    {
        var place = row.AddNode("Place");
        place.RectTransform.AnchoredPosition = new(right, up);
        return place;
    }

    /// <summary>
    /// Adds a row of fixed size. Its contents have to stay within 440 units of the middle: the
    /// button at -300 with a width of 260 reaches -430.
    /// </summary>
    private static SceneObject AddSpace(SceneObject list, string name)
    {
        var space = list.AddNode(name);
        space.RectTransform.Size = new(880, 240);
        return space;
    }
}
