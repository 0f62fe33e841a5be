namespace Tamsel;

/// <summary>What a stage was generated from. The game does not read it.</summary>
public sealed class DefenseGameStageCreateData
{
    public Cell size;
    public int turn;
    public int startEnemyLife;
    public float upEnemyLife;
    public int seed;
    public bool isNormal;
    public bool isLaser;
    public List<DefenseGameEnemyInfo> enemyInfos = [];
}
