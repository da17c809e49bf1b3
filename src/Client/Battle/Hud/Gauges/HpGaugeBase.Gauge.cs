namespace Qel.Client.App;

public abstract partial class HpGaugeBase
{
    /// <summary>A bar in its frame. What a hit takes stays visible for a moment and then runs after the fill.</summary>
    protected sealed class Gauge : Image
    {
        private const float WaitSeconds = 0.2f;

        /// <summary>Parts of the whole bar for each second.</summary>
        private const float CatchUpSpeed = 1.2f;

        private readonly Image _fill;
        private readonly Image _trail;
        private readonly float _rim;
        private readonly float _width;
        private readonly (Sprite Own, Sprite Enemy) _team;
        private float _value = 1;
        private float _lost = 1;
        private float _wait;

        public Gauge(Sprite frame, (Sprite Own, Sprite Enemy) team, float width, float height, float rim) : base(frame)
        {
            (_width, _rim, _team) = (width, rim, team);
            (Kind, Width, Height) = (ImageKind.Sliced, width, height);
            _trail = Bar(Art.HealthLost);
            _fill = Bar(team.Own);
            Children = [_trail, _fill];
            SetOffset(0);

            Image Bar(Sprite sprite) => new(sprite)
            {
                Kind = ImageKind.Sliced, Anchor = Anchor.MiddleLeft, X = rim, Height = height - 2 * rim,
            };
        }

        public void SetColor(bool isPlayer) => _fill.Sprite = isPlayer ? _team.Own : _team.Enemy;

        public void SetShieldColor() => _fill.Sprite = Art.HealthShield;

        public void SetAttackInvalidColor() => _fill.Sprite = Art.HealthBarrier;

        public void SetActive(bool value) => IsShown = value;

        /// <summary>Makes the bar so much longer to the right.</summary>
        public void SetOffset(float value)
        {
            (Rect.Pivot, Width) = (new(0, 0.5f), _width + value);
            ShowWidths();
        }

        public void SetValue(float value)
        {
            if (value == _value)
                return;

            _value = Math.Clamp(value, 0, 1);
            _lost = MathF.Max(_lost, _value);
            ShowWidths();
        }

        /// <summary>Keeps what was there visible for a moment.</summary>
        public void KeepLost(float before) => (_lost, _wait) = (MathF.Max(_lost, before), WaitSeconds);

        /// <summary>Lets the lost part run after the fill.</summary>
        public void Step(float seconds)
        {
            if (_lost <= _value || (_wait -= seconds) > 0)
                return;

            _lost = MathF.Max(_value, _lost - CatchUpSpeed * seconds);
            ShowWidths();
        }

        private void ShowWidths()
        {
            Show(_fill, _value);
            Show(_trail, _lost > _value ? _lost : 0);
        }

        private void Show(Image bar, float value)
        {
            var width = (Rect.Size.X - 2 * _rim) * value;
            bar.Rect.SizeDelta = bar.Rect.SizeDelta with { X = width };
        }
    }
}
