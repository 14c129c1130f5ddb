namespace Segno.Game;

/// <summary>Makes a drag on a scroll bar end like a drag on its list.</summary>
public sealed class ScrollbarHelper : Component, IBeginDrag, IDrag, IEndDrag
{
    [Authored] public ScrollRectHelper? scrollHelper;

    public ScrollBar? scrollbar => SceneObject.Get<ScrollBar>();

    public void Init(ScrollRectHelper list) => scrollHelper = list;

    public void BeginDrag(PointerEvent e) => scrollHelper.OrNone()?.BeginDrag(e);

    public void Drag(PointerEvent e) => scrollHelper.OrNone()?.Drag(e);

    public void EndDrag(PointerEvent e) => scrollHelper.OrNone()?.EndDrag(e);
}
