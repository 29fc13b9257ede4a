# For `test` and `windows`: what players do with a published game.

# Builds something, and finds it again at the next start.
build_at_home() { # a folder for the saves, and what starts the game
  local saves=$1 script
  shift
  for script in tests/Play/home.*.txt; do
    "$@" --script "$script" --data "$saves" --seed 1 --fast || return 1
  done
}

# Plays a round with two games, of which the first starts the server, as any game without a script would.
play_round() { # the first player's home folder, and what starts each game
  local notice=$1/.local/share/Quorvanel/server/address.json first=$2 second=$3 result
  $first --script tests/Play/published/first.txt > "$1/first.log" 2>&1 &
  until [ -e "$notice" ] || ! kill -0 $! 2> /dev/null; do sleep 0.1; done
  $second --script tests/Play/published/second.txt
  result=$?
  wait $! && return $result
  cat "$1/first.log"
  return 1
}
