using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Where an object stands without its motions. They say only how far they take it from there, so the same motion
/// suits everything. When somebody else has placed the object meanwhile, that is its new rest.
/// </summary>
internal sealed class Rest(SceneObject sceneObject)
{
    private Vector3 _position, _scale, _shownPosition = new(float.NaN), _shownScale = new(float.NaN);
    private Quaternion _rotation, _shownRotation = new(float.NaN, 0, 0, 0);
    private Color _tint = Color.White;
    private bool _isActive, _isShown;
    private bool _isSwitched;

    public static Rest Of(SceneObject sceneObject) => sceneObject.Rest ??= new Rest(sceneObject);

    public void Leave(in Stance stance)
    {
        var transform = sceneObject.Transform;
        Place(transform, stance.Move);
        Turn(transform, stance.Turn);
        Size(transform, stance.Scale);
        if (stance.Tint != _tint)
            Tint(stance.Tint);
        if (stance.IsShown.HasValue || _isSwitched)
            Show(stance.IsShown);
    }

    private void Place(Transform transform, Vector3 move)
    {
        // On a canvas the place moves with the parent's size; the distance from the anchors doesn't.
        var rect = transform as Rect;
        var position = rect is null ? transform.LocalPosition : rect.AnchoredPosition3D;
        if (position != _shownPosition)
            _position = position;

        _shownPosition = _position + move;
        if (_shownPosition == position)
            return;

        if (rect is null)
            transform.LocalPosition = _shownPosition;
        else
            rect.AnchoredPosition3D = _shownPosition;
    }

    private void Turn(Transform transform, Vector3 turn)
    {
        if (transform.LocalRotation != _shownRotation)
            _rotation = transform.LocalRotation;

        _shownRotation = turn == Vector3.Zero ? _rotation : _rotation * Angles.FromEuler(turn);
        if (_shownRotation != transform.LocalRotation)
            transform.LocalRotation = _shownRotation;
    }

    private void Size(Transform transform, Vector3 scale)
    {
        if (transform.LocalScale != _shownScale)
            _scale = transform.LocalScale;

        _shownScale = _scale * scale;
        if (_shownScale != transform.LocalScale)
            transform.LocalScale = _shownScale;
    }

    private void Tint(Color tint)
    {
        _tint = tint;
        foreach (var component in sceneObject.Components)
        {
            if (component is ITinted tinted)
                tinted.Tint = tint;
        }
    }

    private void Show(bool? isShown)
    {
        if (!_isSwitched || sceneObject.IsSelfActive != _isShown)
            _isActive = sceneObject.IsSelfActive;

        _isSwitched = true;
        _isShown = isShown ?? _isActive;
        sceneObject.SetActive(_isShown);
    }
}
