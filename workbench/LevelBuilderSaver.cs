/*
 * Each call of TryAdd is one attempt: it makes fresh copies of the level's parts, joins them
 * anchor to anchor from the start part outward, and stores the result only if each check passes.
 * Main parts come first, then the end, then closed parts on the anchors left over, and last the
 * secret ones. TryConnect does the joining for all of them, and Add records the order and the
 * ground covered. The fields of an attempt are filled anew by Begin, while the data to write and
 * the failure counts live on from one attempt to the next.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>Grows random layouts of a level out of its parts, and stores those that can be played.</summary>
internal sealed class LevelBuilderSaver
{
    internal const int MAX_COMBINATIONS = 200;
    private const int MAX_SECRET_PARTS_PER_LEVEL = 2, MAX_PARTS_WALKED_AGAIN = 2;
    private const float CLOSED_PART_SECRET_PART_TRADE_OFF_PROBABILITY = 0.8f;
    /// <summary>Parts that touch don't overlap.</summary>
    private const float CHECKED_SHARE = 0.98f;

    private readonly string _file;
    private readonly List<Room> _levelParts;
    private readonly LevelData _levelData;
    private readonly GeneratedLevelData _dataToWrite;

    // One attempt. Parts are objects that never become active: they have places and anchors, and nothing happens to them.
    private readonly Dictionary<LevelPart, Room> _rooms = [];
    /// <summary>
    /// Leads from a part to the one it was joined to. The start part has no entry, which is where
    /// WayToStart ends.
    /// </summary>
    private readonly Dictionary<LevelPart, LevelPart> _hosts = [];
    /// <summary>
    /// Ground taken so far, as whole cells of the common lattice, so overlap is a lookup and not a
    /// comparison of shapes.
    /// </summary>
    private readonly HashSet<(int, int)> _coveredCells = [];
    /// <summary>
    /// In the order of joining: a part's place here is its IndexInCombination, and the last one is
    /// the youngest.
    /// </summary>
    private readonly List<LevelPart> _addedParts = [];
    private List<LevelPart> _queue = [], _closedParts = [], _secretParts = [];
    private LevelPart _startPart = null!, _endPart = null!;
    private LevelPartsCombination _combination = new();
    /// <summary>
    /// How many parts could have been used, start, end and closed ones included but not secret
    /// ones. AddClosedParts measures the share of placed parts against it.
    /// </summary>
    private int _partsCounterForFinalRatio;

    /// <param name="anew">Forgets the layouts that there are.</param>
    internal LevelBuilderSaver(string levelId, bool anew)
    {
        _levelData = Json.Read<LevelData>(Resources.Text("Json/Levels/" + levelId) ?? throw new ArgumentException($"There is no level {levelId}."));
        Catalogs.LoadLocale();         // it has the tasks
        _levelParts = [.. Rooms.Of(levelId)];
        // Checked once here, since Begin looks both up by name and takes it that they are found.
        foreach (string kind in (string[])["Start", "End"])
            if (!_levelParts.Exists(room => !room.IsSecret && room.Name.Contains(kind)))
                throw new ArgumentException($"{levelId} has no part with \"{kind}\" in its name.");
        string folder = Path.Combine(Resources.Root, "data", "Json", "Levels", "GeneratedLevelsCombinations");
        Directory.CreateDirectory(folder);
        _file = Path.Combine(folder, levelId + "Combinations.json");
        // New layouts are added to those in the file. With anew the list starts empty, but the old
        // file stays until the first Save.
        _dataToWrite = File.Exists(_file) && !anew ? Json.Read<GeneratedLevelData>(File.ReadAllText(_file)) : new() { levelId = levelId };
    }

    /// <summary>Why attempts failed, and how often.</summary>
    internal Dictionary<string, int> Failures { get; } = [];
    internal int Count => _dataToWrite.totCombinations;

    /// <summary>Whether one more layout was found and stored.</summary>
    internal bool TryAdd()
    {
        Begin();
        // The steps stop at the first that fails, and their order counts: LeadsOn needs the end
        // part joined, and closed parts may only have the anchors that the main way left free.
        bool isAccepted = AddParts() && AddEnd() && LeadsOn() && AddClosedParts();
        if (isAccepted)
        {
            if (_levelData.hasSecretParts)
                AddSecretParts();
            Save();
        }
        // Destroys every copy, placed or not, after success as after failure. Save has taken down
        // places and anchors by then.
        foreach (var part in _rooms.Keys)
            part.Object.Destroy();
        return isAccepted;
    }

    /// <summary>
    /// Counts the reason and returns false, so that a check can end with it in one statement.
    /// </summary>
    private bool Fail(string why)
    {
        Failures[why] = Failures.GetValueOrDefault(why) + 1;
        return false;
    }

    private void Begin()
    {
        _combination = new();
        _rooms.Clear();
        _hosts.Clear();
        _addedParts.Clear();
        _coveredCells.Clear();
        // New copies each time, because an attempt moves and turns the parts and marks their
        // anchors as connected.
        foreach (var room in _levelParts)
            _rooms.Add(Copy(room), room);
        _queue = [.. _rooms.Keys];
        Misc.Shuffle(_queue);
        // Secret parts leave the queue before the surplus is dropped and the rest counted, so they
        // affect neither maxParts nor the ratio.
        _secretParts = Take("Secret");
        LeaveOutTheRest();
        _partsCounterForFinalRatio = _queue.Count;
        _startPart = _queue.Find(part => part.Object.Name.Contains("Start"))!;
        _queue.Remove(_startPart);
        _endPart = _queue.Find(part => part.Object.Name.Contains("End"))!;
        _queue.Remove(_endPart);
        _closedParts = Take("Closed");
    }

    /// <summary>
    /// Drops parts that aren't mandatory, in shuffled order, until maxParts are left; 0 means no
    /// limit. Only Mandatory protects a part here, whatever its name, and if only mandatory ones
    /// remain there may be more than maxParts.
    /// </summary>
    private void LeaveOutTheRest()
    {
        while (_levelData.maxParts > 0 && _queue.Count > _levelData.maxParts && _queue.Find(part => !part.Mandatory) is { } spare)
            _queue.Remove(spare);
    }

    private static LevelPart Copy(Room room)
    {
        var o = new SceneObject(room.Name) { Active = false };
        return RoomBuilder.AddPart(o, room);
    }

    /// <summary>
    /// Moves the parts with this word in their name, upper and lower case as given, from the queue
    /// to a list of their own.
    /// </summary>
    private List<LevelPart> Take(string kind)
    {
        var taken = _queue.FindAll(part => part.Object.Name.Contains(kind));
        _queue.RemoveAll(taken.Contains);
        return taken;
    }

    /// <summary>The layout grows outward: the oldest part with a free anchor comes first. What doesn't fit has one more try at the youngest.</summary>
    private bool AddParts()
    {
        // Spreads the room's Turns over the four steps of a circle: with two Turns, a draw of 1
        // becomes 1 * 4 / 2 = 2 steps, half way round.
        _startPart.Rotate(Rng.Range(0, _rooms[_startPart].Turns) * 4 / _rooms[_startPart].Turns, Vector3.Zero);
        Add(_startPart);
        List<LevelPart> peelParts = [];
        foreach (var part in _queue)
        {
            if (_addedParts.Find(added => added.GetAllFreeAnchors().Count > 0) is not { } host)
                return Fail("no free anchor is left");
            if (!TryConnect(host.GetRandomFreeAnchor(), part))
                peelParts.Add(part);
        }
        // The youngest part may change with each success here. A part that fails this second time
        // is simply left out; the mandatory check and the ratio in AddClosedParts decide whether
        // that matters.
        foreach (var part in peelParts)
            if (_addedParts[^1].GetAllFreeAnchors().Count == 0)
                return Fail("the last part has no free anchor");
            else
                TryConnect(_addedParts[^1].GetRandomFreeAnchor(), part);
        return true;
    }

    /// <summary>
    /// Joined to the youngest part, so the end takes the next index after the main parts.
    /// </summary>
    private bool AddEnd()
    {
        if (_addedParts[^1].GetAllFreeAnchors().Count == 0)
            return Fail("the last part has no free anchor");
        return TryConnect(_addedParts[^1].GetRandomFreeAnchor(), _endPart) || Fail("the end overlaps");
    }

    /// <summary>Whether the way along all objectives and on to the exit leads through hardly any part twice. Where an objective can be completed in one of several parts, that holds for each of them.</summary>
    private bool LeadsOn()
    {
        // For each objective, the placed parts that have a thing for it. Objectives without such a
        // part are dropped, as there is nowhere to walk to.
        var tasks = _levelData.Objectives.ConvertAll(task => _addedParts.FindAll(part => Has(part, "objectiveId", task.id)));
        tasks.RemoveAll(parts => parts.Count == 0);
        // Walk number n uses the n-th part of each objective, or its last if it has fewer: with
        // one and three parts there are three walks, not each possible mix. Without objectives
        // there is still one, straight to the end.
        for (int choice = 0; choice < tasks.Max(parts => (int?)parts.Count).GetValueOrDefault(1); choice++)
            if (CountWalkedAgain(tasks.SelectMany(parts => WithKeys(parts[Math.Min(choice, parts.Count - 1)])).Append(_endPart)) > MAX_PARTS_WALKED_AGAIN)
                return Fail("the way to its tasks goes back and forth");
        return true;
    }

    private bool Has(LevelPart part, string option, string value) => _rooms[part].Things.Exists(thing => thing.Meaning.Text(option)?.Contains(value) == true);

    /// <summary>The parts where the keys for its switches lie, then the part itself.</summary>
    private IEnumerable<LevelPart> WithKeys(LevelPart part) =>
        [.. _rooms[part].Things.Select(thing => thing.Meaning.Text("keyItemId")).OfType<string>().SelectMany(key => _addedParts.Where(other => Has(other, "items", $"KEY_ITEM:{key}:"))), part];

    /// <summary>
    /// Walks from stop to stop along the joints and returns how many visits were repeats. If B and
    /// C both hang on A, the stops B and C give start, A, B, A, C: five visits to four parts, so 1.
    /// </summary>
    private int CountWalkedAgain(IEnumerable<LevelPart> stops)
    {
        List<LevelPart> walked = [_startPart];
        foreach (var stop in stops)
        {
            List<LevelPart> back = WayToStart(walked[^1]), there = WayToStart(stop);
            // The first part that both ways share, where the walker stops going back and heads
            // outward. There is one in any case, because both ways end at the start part.
            var turn = back.Find(there.Contains)!;
            walked.AddRange([.. back.TakeWhile(part => part != turn).Append(turn).Skip(1), .. there.TakeWhile(part => part != turn).Reverse()]);
        }
        return walked.Count - walked.Distinct().Count();
    }

    /// <summary>
    /// From the part itself through its hosts to the start part, both included.
    /// </summary>
    private List<LevelPart> WayToStart(LevelPart part)
    {
        List<LevelPart> way = [part];
        while (_hosts.TryGetValue(way[^1], out var host))
            way.Add(host);
        return way;
    }

    private bool AddClosedParts()
    {
        foreach (var host in FreeAnchors())
            foreach (var part in _closedParts)
            {
                // In a level with secret parts, a draw above 0.8 passes over an optional closed
                // part, which can leave the anchor free for AddSecretParts.
                if (Rng.Value > CLOSED_PART_SECRET_PART_TRADE_OFF_PROBABILITY && !part.Mandatory && _levelData.hasSecretParts)
                    continue;
                if (!TryConnect(host, part))
                    continue;
                // Changing the list that is being walked is allowed only because the break leaves
                // the loop at once; the next step of it would throw.
                _closedParts.Remove(part);
                break;
            }
        // Taken when all but the secret parts are placed: 18 placed of 20 available make 0.9.
        float ratio = _addedParts.Count / (float)_partsCounterForFinalRatio;
        if (_addedParts.Count(part => part.Mandatory) < _rooms.Keys.Count(part => part.Mandatory))
            return Fail("a mandatory part is missing");
        if (!_addedParts.TrueForAll(IsIndexValid))
            return Fail("a part's index is out of its range");
        return ratio >= _levelData.addedPartsMinRatio || Fail("too few parts");
    }

    /// <summary>
    /// A list of its own, fixed at the time of the call, so parts may be joined while it is walked.
    /// The anchors that those parts bring are not in it.
    /// </summary>
    private List<LevelPartAnchor> FreeAnchors() => [.. _addedParts.SelectMany(part => part.GetAllFreeAnchors())];

    /// <summary>
    /// A bound of 0 on either side means that any index will do.
    /// </summary>
    private static bool IsIndexValid(LevelPart part) =>
        part.MinIndexInCombination == 0 || part.MaxIndexInCombination == 0
        || part.IndexInCombination >= part.MinIndexInCombination && part.IndexInCombination <= part.MaxIndexInCombination;

    private void AddSecretParts()
    {
        int added = 0;
        foreach (var host in FreeAnchors())
        {
            if (added == MAX_SECRET_PARTS_PER_LEVEL)
                return;
            // Find does more than search: the test itself joins the part, so the first that fits
            // is already in place when it is returned.
            if (_secretParts.Find(part => TryConnect(host, part)) is not { } secret)
                continue;
            host.Secret = true;
            _secretParts.Remove(secret);
            added++;
        }
    }

    /// <summary>Turns the part until the two anchors face each other, and lays one on the other.</summary>
    private bool TryConnect(LevelPartAnchor host, LevelPart part)
    {
        // The anchor must end up pointing against the host's. Host 0 and anchor 270 give 0 + 180 -
        // 270 + 360 = 270 degrees to turn; without the added 360 the remainder would be negative.
        var anchor = part.GetRandomFreeAnchor();
        int steps = (host.Heading + 180 - anchor.Heading + 360) % 360 / LevelPart.ROTATION_STEP_AMOUNT;
        var joint = host.Transform.Position;
        // Lays the anchor on the joint. This holds only while the part is at zero, where its
        // anchor's place is the plain offset; the turn then goes round the joint, so the two stay
        // together.
        part.Transform.Position = joint - anchor.Transform.Position;
        part.Rotate(steps, joint);
        var place = part.Transform.Position;
        part.Transform.Position = new(MathF.Round(place.X), 0, MathF.Round(place.Z));       // all parts lie on one lattice; turning leaves crumbs
        if (IsOverlapping(part))
        {
            // Back to zero, or the next try at another host would start from a wrong offset.
            part.Transform.Position = Vector3.Zero;
            return false;
        }
        // Both sides are marked, since either part may be asked for its free anchors later.
        // IsOverlapping has to come before this and before Add, which would enter the part's own
        // cells.
        host.Connected = anchor.Connected = true;
        _hosts[part] = _addedParts.Find(added => added.Anchors.Contains(host))!;
        _combination.doorsAnchorsIds.Add(host.Object.Name);
        Add(part);
        return true;
    }

    /// <summary>
    /// Call it when the part has its final place, because the cells are entered in world positions.
    /// The start part comes first and gets index 0.
    /// </summary>
    private void Add(LevelPart part)
    {
        part.IndexInCombination = _addedParts.Count;
        _addedParts.Add(part);
        foreach (var cell in _rooms[part].Ground)
            _coveredCells.Add(CellAt(part.Transform.ToWorld(cell)));
    }

    /// <summary>By the corners of the floor's cells, drawn in a little.</summary>
    private bool IsOverlapping(LevelPart part)
    {
        foreach (var cell in _rooms[part].Ground)
            for (int corner = 0; corner < 4; corner++)
            {
                // Corners 0 to 3 give the offsets (-0.5, -0.5), (0.5, -0.5), (-0.5, 0.5) and (0.5,
                // 0.5) of a cell. The share of 0.98 then draws the point towards the part's
                // origin.
                var point = cell + new Vector3(corner % 2 - 0.5f, 0, corner / 2 - 0.5f) * CellMap.SIZE;
                if (_coveredCells.Contains(CellAt(part.Transform.ToWorld(point * CHECKED_SHARE))))
                    return true;
            }
        return false;
    }

    /// <summary>
    /// Cells have their middle on multiples of the size: 0.4 of a cell from zero is still cell 0,
    /// and 0.6 is cell 1.
    /// </summary>
    private static (int, int) CellAt(Vector3 point) => ((int)MathF.Floor(point.X / CellMap.SIZE + 0.5f), (int)MathF.Floor(point.Z / CellMap.SIZE + 0.5f));

    /// <summary>A stop at any moment leaves the old file or the new one.</summary>
    private void Save()
    {
        // Secret parts are among these, as TryConnect adds them like the others; in the data the
        // Secret mark of the host's anchor tells them apart.
        foreach (var part in _addedParts)
            _combination.levelPartsData.Add(new()
            {
                id = part.Object.Name,
                position = new(part.Transform.Position.X, part.Transform.Position.Z),
                rotationY = (int)part.Transform.Yaw,
                anchorsData = [.. part.Anchors.Select(anchor => new AnchorData { connected = anchor.Connected, secret = anchor.Secret })],
                indexInCombination = part.IndexInCombination,
            });
        _dataToWrite.combinations.Add(_combination);
        // Kept equal to the list's length, because Count and with it the search loop read this
        // number.
        _dataToWrite.totCombinations = _dataToWrite.combinations.Count;
        File.WriteAllText(_file + ".new", Text(_dataToWrite));
        File.Move(_file + ".new", _file, overwrite: true);
    }

    /// <summary>One layout a line, so that changes can be read and merged.</summary>
    private static string Text(GeneratedLevelData data)
    {
        // Writes the data with an empty list and cuts off the closing "]}", to put the layouts in
        // between. That works only while the list of combinations is the last thing written and an
        // empty one is written as [].
        string head = Json.Write(new GeneratedLevelData { levelId = data.levelId, totCombinations = data.totCombinations });
        return head[..^"]}".Length] + "\n" + string.Join(",\n", data.combinations.Select(Json.Write)) + "\n]}\n";
    }
}
