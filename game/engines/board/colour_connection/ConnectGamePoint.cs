namespace Tamsel;

/// <summary>A cell of a <see cref="ConnectGameController"/>. Its id is the colour of the end symbol on it, or 0.</summary>
public sealed class ConnectGamePoint : LineSnapPoint
{
    public SpriteRenderer iconImage = null!;

    /// <summary>Shown while its symbol is on a path.</summary>
    public SceneObject highLight = null!;

    /// <summary>What shows a path on it: a dot in the path's colour, which rounds the corners.</summary>
    public SpriteRenderer? joint;

    public Cell pos;

    private const float SelectedScale = 1.2f;

    private ConnectGameController controller = null!;
    private float defaultScale;

    /// <summary>The colour whose path runs through it, or 0.</summary>
    public int currentId { get; private set; }

    public void Init(ConnectGameController controller)
    {
        this.controller = controller;
        defaultScale = iconImage.Transform.LocalScale.X;
        iconImage.Object.Active = id > 0;
        iconImage.Sprite = id > 0 ? controller.icons[id - 1] : null;
        UnSelect();
    }

    public void Select(int id)
    {
        currentId = id;
        highLight.Active = id > 0 && this.id > 0;
        iconImage.Transform.LocalScale = new Vector3(defaultScale * (highLight.Active ? SelectedScale : 1));
        joint?.Object.Active = id > 0;
        if (id > 0)
        {
            joint?.Color = controller.lineTemplates[id - 1].StartColor;
        }
    }

    public void UnSelect() => Select(0);

    /// <summary>Unlike other points, a cell can be met any number of times.</summary>
    public override bool CheckSnap(Vector3 point, float distance) => IsActive && IsNear(point, point, distance);
}
