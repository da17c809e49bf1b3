using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Where an object stands without its motions. They say only how far they take it from there, so the same motion
/// suits everything. When somebody else has placed the object meanwhile, that is its new rest.
/// </summary>
internal sealed class Rest(SceneObject sceneObject)
{
    private Vector3 _position, _shownPosition = new(float.NaN), _move;
    private Vector3 _scale, _shownScale = new(float.NaN);
    private Quaternion _rotation, _shownRotation = new(float.NaN, 0, 0, 0), _turn = Quaternion.Identity;
    private float _alpha, _shownAlpha = float.NaN;
    private Color _tint = Color.White;
    private bool _isActive, _isShown;
    private bool _isSwitched;

    /// <summary>The local place without the motion.</summary>
    public Vector3 Place => float.IsNaN(_shownPosition.X)
        ? sceneObject.Transform.LocalPosition
        : sceneObject.Transform.LocalPosition - _move;

    public static Rest Of(SceneObject sceneObject) => sceneObject.Rest ??= new Rest(sceneObject);

    public void Leave(in Stance stance)
    {
        var transform = sceneObject.Transform;
        _move = stance.Move;
        Move(transform);
        Turn(transform, stance.Turn);
        Size(transform, stance.Scale);
        if (stance.Tint != _tint)
            Tint(transform, stance.Tint);
        if (stance.IsShown.HasValue || _isSwitched)
            Show(stance.IsShown);
    }

    /// <summary>A layout has placed the object: the motion goes on from there in the same picture.</summary>
    public void GoOn() => Move(sceneObject.Transform);

    /// <summary>Turns the rest; the motion goes on from there in the same picture.</summary>
    public void Turn(Quaternion rotation)
    {
        _rotation = rotation;
        ShowTurn(sceneObject.Transform);
    }

    private void Move(Transform transform)
    {
        // On a canvas the place moves with the parent's size; the distance from the anchors doesn't.
        var rect = transform as Rect;
        var position = rect is null ? transform.LocalPosition : rect.AnchoredPosition3D;
        if (position != _shownPosition)
            Learn(position);

        _shownPosition = _position + _move;
        if (_shownPosition == position)
            return;

        if (rect is null)
            transform.LocalPosition = _shownPosition;
        else
            rect.AnchoredPosition3D = _shownPosition;
    }

    /// <summary>Layouts place things along one axis at a time, so the others may still hold the motion's part.</summary>
    private void Learn(Vector3 position)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            if (position[axis] != _shownPosition[axis])
                _position = _position.WithElement(axis, position[axis]);
        }
    }

    private void Turn(Transform transform, Vector3 turn)
    {
        if (transform.LocalRotation != _shownRotation)
            _rotation = transform.LocalRotation;

        _turn = turn == Vector3.Zero ? Quaternion.Identity : Angles.FromEuler(turn);
        ShowTurn(transform);
    }

    private void ShowTurn(Transform transform)
    {
        _shownRotation = _turn.IsIdentity ? _rotation : _rotation * _turn;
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

    /// <summary>On a canvas the alpha fades everything below too.</summary>
    private void Tint(Transform transform, Color tint)
    {
        _tint = tint;
        if (transform is Rect rect)
        {
            if (rect.Alpha != _shownAlpha)
                _alpha = rect.Alpha;
            rect.Alpha = _shownAlpha = _alpha * tint.A;
            tint = tint with { A = 1 };
        }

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
