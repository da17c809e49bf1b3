/*
 * Keeps three balloons a side, blue for the player and red for the enemy, and holds them over
 * their towers. A balloon is built hidden; Init gives it a face and shows it, and SetPosition
 * tells it which place to follow. From then on OnUpdate moves it along with the view.
 */
namespace Qel.Client.App;

/// <summary>The faces of both players' own towers look out of balloons while the battle opens. Each lane has one a side.</summary>
public sealed class TowerAppeal : Component
{
    /// <summary>
    /// Has to match the number of values in Type, which serve as indexes into both arrays.
    /// </summary>
    private const int Lanes = 3;

    private readonly Data[] _playerDatas = [.. Enumerable.Range(0, Lanes).Select(_ => new Data(Inks.Blue))];
    private readonly Data[] _enemyDatas = [.. Enumerable.Range(0, Lanes).Select(_ => new Data(Inks.Red))];

    /// <summary>
    /// The values 0 to 2 are lanes from the viewer's left, and callers cast a lane number straight
    /// to this type.
    /// </summary>
    public enum Type
    {
        Left,
        Center,
        Right,
    }

    public Data GetPlayerData(Type type) => _playerDatas[(int)type];

    public Data GetEnemyData(Type type) => _enemyDatas[(int)type];

    protected override void OnCreated()
    {
        foreach (var data in All)
            data.AddTo(SceneObject);
    }

    protected override void OnUpdate()
    {
        // Hidden balloons are moved too, so one that is shown later is soon in place.
        foreach (var data in All)
            data.Follow();
    }

    private IEnumerable<Data> All => _playerDatas.Concat(_enemyDatas);

    /// <summary>One balloon.</summary>
    public sealed class Data
    {
        /// <summary>
        /// Lifts the balloon above the roof in canvas units, after the place has been turned into a
        /// canvas point; _roof is added before that, in units of the field.
        /// </summary>
        private static readonly Vector2 _offset = new(0, 112);

        /// <summary>Top of a tower's roof.</summary>
        private static readonly Vector3 _roof = new(0, 3.1f, 0);

        private readonly Image _main = new() { Stretch = 9 };
        private readonly Panel _root = new() { Width = 190, Height = 190 };
        private readonly Animator _animator = new() { States = PartStates.Usual };
        private Vector3 _towerPos;

        public Data(Color color)
        {
            Image back = new(Art.Balloon) { Kind = ImageKind.Sliced, Width = 168, Height = 168, Color = color };
            var tail = new Image(Art.BalloonTail) { Y = -92, Color = color };
            tail.SetNativeSize();
            back.Add(_main);
            foreach (var part in new[] { back, tail })
                _root.Add(part);
            _root.SceneObject.Add(_animator);
            // Stays hidden until Init, so a lane without an own tower shows no balloon.
            SetActive(false);
        }

        /// <summary>Shows a tower's face on its side's colour.</summary>
        public void Init(bool isPlayer, long towerId)
        {
            // The model's name picks the picture, and the last letter the side: 'a' for the
            // player, 'b' for the enemy. An unknown tower leaves the name's part of the path
            // empty.
            var model = MasterdataManager.Get<MstTowerRecord>(towerId)?.BaseModelName;
            SetSprite(Assets.Get<Sprite>($"2D/Character/FaceBalloon/Cha_FaceBalloon01_{model}01_{(isPlayer ? 'a' : 'b')}"));
            SetActive(true);
        }

        public Animator GetAnimator() => _animator;

        public void SetActive(bool value) => _root.IsShown = value;

        public void SetSprite(Sprite sprite) => _main.Sprite = sprite;

        public void SetPosition(Vector3 place) => _towerPos = place;

        internal void AddTo(SceneObject parent) => _root.SceneObject.SetParent(parent);

        /// <summary>
        /// Worked out anew on each update, because the camera moves during the opening while the
        /// tower stands still.
        /// </summary>
        internal void Follow() => _root.Rect.AnchoredPosition =
            BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasType.Player, _towerPos + _roof) + _offset;
    }
}
