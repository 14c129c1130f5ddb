/*
 * Checks sliders, buttons, press guards, input fields and drop-down lists by sending them pointer
 * and key events as a player would. Events are handed to the Host and take effect in Host.Step,
 * while RunFor lets the short times pass in which presses are ignored. Key presses go to the
 * object in InterfaceInput.Selected, pointer presses to what lies at their place. Listeners
 * collect what they hear, so that the tests see missing answers as well as repeated ones.
 */
namespace Segno.Engine.Tests;

public class ControlTests : InterfaceTest
{
    [Fact]
    public void ASliderFollowsThePointerAndTheKeys()
    {
        var slider = Make<Image>(100, 100, 400, 50).SceneObject.Add<Slider>();
        slider.Max = 10;
        slider.Handle = SceneObject.Rect("handle", slider.SceneObject).RectTransform;
        var heard = new List<float>();
        slider.ValueChanged += heard.Add;
        slider.Value = 5;
        // Setting the same value again must not be heard, so 5 appears once in the list.
        slider.Value = 5;
        // The slider covers x from 100 to 500, so 200 is a quarter of the way and gives 2.5. The
        // move to 900 goes beyond the end and off the slider, yet the drag goes on and stops at
        // 10. The left key then takes 1 away.
        Host.Press(new(200, 120));
        Host.Step();
        Assert.Equal(0.25f, slider.Handle.AnchorMin.X, 0.001f);
        Host.MoveTo(new(900, 500));
        Host.Step();
        Host.Release();
        InterfaceInput.Selected = slider.SceneObject;
        Host.PressKey(Key.Left);
        Host.Step();
        Assert.Equal([5f, 2.5f, 10f, 9f], heard.Select(value => MathF.Round(value, 3)));

        slider.IsInteractable = false;
        Host.Click(slider.SceneObject);
        Host.Step();
        Assert.Equal(9, slider.Value);
    }

    [Fact]
    public void ButtonsWithOneGraphicShowOnItWhichIsPressed()
    {
        var face = Make<Image>(100, 100, 100, 100);
        face.SceneObject.Add<Button>();
        // Two buttons now tint the same image. The first one is idle and must not overwrite the
        // tint of the pressed one in each frame. Switching off the pressed button gives the image
        // its white back, although the pointer was never released.
        var other = Make<Image>(300, 100, 100, 100).SceneObject.Add<Button>(button => button.TargetGraphic = face);
        Host.Step(2);
        Host.Press(new(350, 150));
        Host.Step(20);
        Assert.Equal(0.75f, face.StateTint.R, 0.01f);
        other.SceneObject.IsActive = false;
        Host.Step(2);
        Assert.Equal(Color.White, face.StateTint);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADoublePressDoesNotAnswerTheWindowThatItOpens(bool usesKey)
    {
        var heard = "";
        var opener = Make<Image>(100, 100, 100, 100).SceneObject;
        var window = Make<Image>(100, 100, 100, 100).SceneObject;
        window.IsActive = false;
        opener.Add<Button>().Clicked += () => heard += "opener ";
        window.Add<Button>().Clicked += () => heard += "window ";
        Host.Step(2);
        InterfaceInput.Selected = opener;
        Press();
        // The opener hears both presses of a double press. The window then appears in the same
        // place, and the third press comes too soon to count for it. After half a second it
        // answers.
        Press();
        (window.IsActive, InterfaceInput.Selected) = (true, window);
        Press();
        Assert.Equal("opener opener ", heard);
        Host.RunFor(0.5);
        Press();
        Assert.Equal("opener opener window ", heard);

        void Press()
        {
            if (usesKey) Host.PressKey(Key.Enter);
            else Host.Press(new(150, 150));
            Host.Step(3);
            Host.Release();
            Host.Step(3);
        }
    }

    [Fact]
    public void WhatLayBehindAWindowTakesNoPressForAMomentAfterItHasGone()
    {
        var heard = "";
        Make<Image>(100, 100, 100, 100).SceneObject.Add<Button>().Clicked += () => heard += "behind ";
        var window = Make<Image>(0, 0, 300, 300).SceneObject;
        // The window covers x from 0 to 300 and so the first button, but not the one at 400. After
        // it has gone, the guard holds presses back only where the window was: "front" answers at
        // once and "behind" only after half a second.
        window.Add<PressGuard>();
        var front = Make<Image>(400, 100, 100, 100).SceneObject;
        front.Add<Button>().Clicked += () => heard += "front ";
        Host.Step(2);
        window.IsActive = false;
        Press();
        Assert.Equal("front ", heard);
        Host.RunFor(0.5);
        Press();
        Assert.Equal("front behind front ", heard);

        void Press()
        {
            foreach (var x in new[] { 150, 450 })
            {
                Host.Press(new(x, 150));
                Host.Release();
                Host.Step();
            }
        }
    }

    [Fact]
    public void TypingFillsAFieldUntilItIsLeft()
    {
        var field = Make<Image>(100, 100, 400, 100).SceneObject.Add<InputField>(static field =>
        {
            field.Label = SceneObject.Rect("label", field.SceneObject).Add<Text>();
            field.MaxLength = 6;
        });
        var ends = new List<string>();
        field.Submitted += ends.Add;
        // The field is not selected yet, so this letter must be lost.
        Host.Type("x");
        Host.Click(field.SceneObject);
        Host.Step();
        // The keys and letters up to the next step are handled in the order given. Left and Delete
        // remove the emoji as a whole, although it takes two chars. After another Left, "c" lands
        // between "b" and "d", and the line break is dropped.
        Host.Type("abd😀");
        Host.PressKey(Key.Left);
        Host.PressKey(Key.Delete);
        Host.PressKey(Key.Left);
        Host.Type("c\n");
        Host.PressKey(Key.End);
        // The key alone writes no space; that comes with the typed text below. Nor may it count as
        // a tap while the field has the keyboard. Of " efgh" only " e" fits into six characters,
        // and Backspace leaves "abcd ".
        Host.PressKey(Key.Space);
        Host.Type(" efgh");
        Host.PressKey(Key.Backspace);
        Host.Step();
        Assert.Equal("abcd ", field.Content);
        Assert.Equal("abcd ", field.Label.Content);
        Assert.False(Input.TapDown);
        Assert.Empty(ends);
        Host.PressKey(Key.Enter);
        Host.Step();
        // Enter has submitted the text and left the field. So "z" is lost, and the press elsewhere
        // does not submit a second time.
        Host.Type("z");
        Host.Press(new(900, 900));
        Host.Step();
        Assert.Equal(["abcd "], ends);
        Assert.Equal("abcd ", field.Content);
    }

    [Fact]
    public void AnUnfoldedListTakesOneChoice()
    {
        var choice = Make<Image>(100, 800, 400, 100).SceneObject.Add<DropDown>(static choice =>
        {
            choice.Label = SceneObject.Rect("label", choice.SceneObject).Add<Text>();
            choice.Options = ["Low", "Medium", "High"];
        });
        Assert.Equal("Low", choice.Label.Content);
        Host.Click(choice.SceneObject);
        Host.Step();
        // The list opens below the field, whose lower edge is at 800, with rows 100 high. 250
        // below that edge is the middle of the third row, which has index 2.
        Host.Press(new(300, 800 - 250));
        Host.Release();
        Host.Step();
        Assert.Equal((2, "High"), (choice.Value, choice.Label.Content));
        Assert.Null(World.FindObject("Options"));

        // A click outside the open list closes it without a choice, and does not reach the objects below.
        Host.Click(choice.SceneObject);
        Host.Step();
        Host.Press(new(900, 1500));
        Host.Release();
        Host.Step();
        Assert.Equal(2, choice.Value);
        Assert.Null(World.FindObject("Options"));
    }
}
